/** A file below `shop/media/`, such as `banners/ruby-edit.webp`. */
export type MediaPath = string;

export interface FeatureGroup {
  category: string;
  featureItems: { key: string; value: string }[];
}

/** What can be put into a cart: a product without options, or one variant of a product. */
export interface StockUnit {
  sku: string;
  name: string;
  /** The short name on cards. */
  genericName: string;
  price: number;
  retailValue: number;
  /** Units on hand when the shop opens. */
  stock: number;
  pictures: [MediaPath, ...MediaPath[]];
  /** HTML. */
  description: string;
  features: FeatureGroup[];
}

export type OptionId = 'color' | 'metal' | 'stone' | 'size';

export interface ProductOption {
  id: OptionId;
  displayName: string;
  /** A value without a swatch is shown as a text chip. */
  values: { value: string; swatch?: MediaPath }[];
}

export interface Variant extends StockUnit {
  /** One value for each option of the product. */
  choices: Partial<Record<OptionId, string>>;
}

export type AttributeId = 'brand' | 'gemstone' | 'cut' | 'metal' | 'color' | 'material';

export interface Product extends StockUnit {
  brand: string;
  /** The links of its categories, from the top level down. */
  categories: string[];
  attributes: Partial<Record<AttributeId, string>>;
  options: ProductOption[];
  /** Every combination of the options. The product's own stock is their sum. */
  variants: Variant[];
  badge?: string;
  /** Only clearance items have one. */
  wasPrice?: number;
  /** The number of Stavio payments; 0 when there is no such offer. */
  instalments: number;
  video?: MediaPath;
  buyMoreSaveMore: { units: number; percentOff: number }[];
  /** Its amounts are to be sent as texts such as "$1,299.00", as some feeds deliver them. */
  hasTextAmounts: boolean;
}

export interface ProductSet {
  id: string;
  members: Product[];
  percentOff: number;
}
