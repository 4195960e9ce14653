/* Placeholder records in the shape of back-end responses, for laying out screens without a server. */
import { AppConfiguration } from '@/foundation/configuration';

/**
 * Calls `make` once per index, counting from 0; a length of 0 gives an empty array.
 */
const several = <Entry>(length: number, make: (index: number) => Entry) =>
  Array.from({ length }, (_, index) => make(index));

const PICTURE = `${AppConfiguration.deepLinkBseUrl}/media/products/ring-solitaire-diamond-round-gold-left.webp`;
const NAME = 'Sample Diamond Solitaire Ring';
const SHAPES = ['Round', 'Oval', 'Pear', 'Cushion'];

const stavio = { count: 4, price: 25, status: true };

/**
 * The saving is counted from the pre-sale value and not from `original`: 125 - 100 = 25, which is
 * 20 percent of 125.
 */
const price = {
  type: 'sale',
  current: 100,
  original: 250,
  sale: { preSaleValue: 125, value: 100, saving: 25, savedPercentage: 20 },
};

/**
 * Adds the span over the options to the single price; `current` stays at 100, the low end of the
 * range text.
 */
const priceRange = {
  ...price,
  range: '$100.00 - $140.00',
  stavioForOptionsRange: stavio,
  savingForOptionsRange: 25,
  savedPercentageForOptionsRange: 20,
};

const swatch = (length: number) =>
  several(length, (index) => ({
    alt: NAME,
    url: PICTURE,
    title: NAME,
    index,
    absURL: PICTURE,
    width: 1024,
    height: 1024,
  }));

const featureGroup = (category: string, length: number) => ({
  category,
  featureItems: several(length, (index) => ({ key: `Feature ${index + 1}`, value: 'Sample' })),
});

/**
 * Round and Oval get six sizes, 5 to 10, the others five, 5 to 9. Row and index end the sku, so
 * row 2, index 3 gives 1000123 and no two of these match.
 */
const variants = SHAPES.map((shape, row) => ({
  id: 'shape',
  name: 'Shape',
  value: shape,
  image: PICTURE,
  product: several(row < 2 ? 6 : 5, (index) => ({
    sku: `10001${row}${index}`,
    name: NAME,
    size: String(5 + index),
    price: price.current,
    orderable: true,
    notify: false,
    selected: false,
    image: PICTURE,
  })),
}));

/**
 * The fields that the detail record and the list records share. Both spread them first, so what
 * follows can extend or replace them.
 */
const product = {
  name: NAME,
  video: '',
  isClearance: false,
  productAvailability: 'In Stock',
  rating: 4.5,
  reviewCount: 12,
  description: 'A single stone on a slim gold band.',
  features: [featureGroup('Product', 4), featureGroup('Gemstone', 8)],
  delivery: { estimatedDate: 'In 5 to 7 days', location: '', notes: '', preOrder: '' },
  preOrder: { isPreOrder: false, text: '' },
  promotionCodes: [],
  stavio,
  isInWishlist: false,
  wishlistId: '',
  wishlistItemId: '',
};

export const productDetailData = {
  ...product,
  genericName: 'Solitaire Ring',
  sku: '1000001',
  isAvailable: true,
  isFindYourFit: false,
  link: `${AppConfiguration.deepLinkBseUrl}/p/1000001`,
  istryOnIt: '',
  quantity: 10,
  variants,
  images: { swatch: swatch(3) },
  offers: [
    { title: 'Free shipping', isDiscountCode: false, subtitle: 'On orders over $50' },
    { title: 'SAMPLE10', isDiscountCode: true, subtitle: '10% off' },
  ],
  productSetDetails: [],
  price: priceRange,
  mandateUPSShipping: false,
  mandateUPSText1: '',
  mandateUPSText2: '',
};

/**
 * The totals are fixed and do not follow `products`, which holds six records.
 */
export const productListData = {
  totalProduct: 120,
  totalPages: 5,
  products: several(6, (index) => {
    // Indexes 0, 2 and 4 get variants, a price range and images under `swatch`; 1, 3 and 5 get a
    // single price and a plain array, so both shapes occur in one list.
    const hasVariants = index % 2 === 0;
    return {
      ...product,
      sku: `100000${index}`,
      link: `100000${index}`,
      isAvailable: false,
      quantity: 0,
      moreSizeFlag: hasVariants,
      moreColorFlag: false,
      images: hasVariants ? { swatch: swatch(4) } : [PICTURE],
      price: hasVariants ? priceRange : price,
      ...(hasVariants && { genericName: 'Solitaire Ring', variants }),
    };
  }),
};

/**
 * The link is the name in lower case with hyphens: Bridal Rings becomes bridal-rings.
 */
const category = (name: string, image = '') => ({
  name,
  link: name.toLowerCase().replaceAll(' ', '-'),
  image,
  desc: '',
});

/**
 * Adds two levels below a department: Rings leads to Diamond Rings, and that to Round Diamond
 * Rings.
 */
const byStone = (department: string) =>
  ['Diamond', 'Ruby', 'Emerald', 'Sapphire', 'Opal'].map((stone) => ({
    ...category(`${stone} ${department}`),
    subCategories: SHAPES.map((shape) => category(`${shape} ${stone} ${department}`)),
  }));

const bridal = {
  ...category('Bridal Rings'),
  desc: 'For the big day.',
  subCategories: [{ ...category('Wedding Bands'), desc: 'Plain or set with stones.' }],
};

/**
 * Rings ends up with six subcategories, the five stones and the bridal one; the other departments
 * have five.
 */
const departments = ['Rings', 'Earrings', 'Necklaces', 'Bracelets', 'Pendants', 'Sets'].map(
  (department) => ({
    ...category(department, PICTURE),
    subCategories: [...byStone(department), ...(department === 'Rings' ? [bridal] : [])],
  }),
);

/**
 * The same six objects twice, which makes a list of twelve; names and links repeat, so neither is
 * a unique key.
 */
export const categoryListData = { categories: [...departments, ...departments] };

export const productFAQData = {
  faqs: [
    { question: 'Is the stone natural?', answer: 'Yes.' },
    { question: 'Can the ring be resized?', answer: 'By one size either way.' },
    { question: 'Does it come in a box?', answer: 'Yes, in a gift box.' },
    { question: 'How do I clean it?', answer: 'With warm water and a soft brush.' },
    { question: 'Can I return it?', answer: 'Within 30 days.' },
  ],
};
