import type { ProductPrice, StavioInfo, WishlistInfo } from './catalogue';
import type {
  Amount,
  EmptyRecord,
  MediumImages,
  ProductSpecificationGroup,
  SwatchImages,
} from './common';

export interface ProductDetailRecord {
  sku: string;
  name: string;
  genericName: string;
  /** The product's address in the web shop. */
  link: string;
  images: SwatchImages;
  isVideo?: true;
  video: string;
  badge: string;
  isClearance: boolean;
  price: ProductPrice;
  stavio?: StavioInfo;
  /** The stock. */
  quantity: number;
  isAvailable: boolean;
  isOnAir: boolean;
  wishlistInfo: WishlistInfo;
  /** HTML. */
  description: string;
  features: ProductSpecificationGroup[];
  delivery: DeliveryEstimate | EmptyRecord;
  availableOffers: ProductOffer[];
  multiLevelBaseOptions: ProductVariantOption[];
  /** The first member is this product. */
  productSetDetails: ProductSetItem[];
  productSetID?: string;
  /** Tier texts such as "BUY 3, Get 10% OFF". */
  buyMoreSaveMore: string[];
}

export interface DeliveryEstimate {
  notes: string;
  estimatedDate: string;
  location: string;
}

export interface ProductOffer {
  voucher: boolean;
  title: string;
  /** HTML. */
  description: string;
}

export interface ProductVariantOption {
  /** The attribute's key; "size" is the size row. */
  id: string;
  displayName: string;
  values: ProductVariantValue[];
}

export interface ProductVariantValue {
  id: string;
  /** The stock unit this value leads to, given the other picks. */
  productId: string;
  value: string;
  displayValue: string;
  /** False when sold out. */
  selectable: boolean;
  selected: boolean;
  /** The size row offers only values that have it. */
  hasAllValues: boolean;
  /** An empty address makes a text chip. */
  imageObj: { swatchImage: string };
}

export interface ProductSetVariant {
  productId: string;
  value: string;
  name: string;
  price: Amount;
  orderable: boolean;
}

export interface ProductSetItem {
  sku: string;
  name: string;
  price: { current: Amount };
  stavio?: StavioInfo;
  images: MediumImages;
  variants: { id: string; product: ProductSetVariant[] }[];
}

export interface ProductSetDiscountData {
  /** Percent. */
  discount: number;
}
