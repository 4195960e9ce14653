/*
 * Builds the record behind a product page. `productDetail` first settles which unit to show, then
 * reads stock, terms, pictures and texts from that unit, so that they belong together. The option
 * rows look for the variant that each other choice would lead to, and the set, offers and delivery
 * are added from helpers of their own. An article here is a pair of product and unit, where the
 * unit is a variant or the product itself.
 */
import type {
  ProductDetailRecord,
  ProductOffer,
  ProductSetItem,
  ProductVariantOption,
} from '@/foundation/records/product';
import { productSets } from '../catalogue/notable.ts';
import type { Product, ProductOption, Variant } from '../catalogue/product.ts';
import { dayText } from '../core/calendar.ts';
import { DAY } from '../core/clock.ts';
import { cents, dollars } from '../core/money.ts';
import { defaultOf, isCustomer, type Shopper } from '../model/customers.ts';
import { sellable, stockOf, type Article } from '../model/inventory.ts';
import { lineFor } from '../model/offers.ts';
import { COUPON } from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import { allPictures, mediaUrl, productUrl, sizedPicture } from '../model/urls.ts';
import { isClearance, priceOf, savedPercent, stavioOf, wishlistInfo } from './products.ts';

type Choices = Variant['choices'];

/**
 * Finds the variant by identity, so `unit` has to be the catalogue's own object and not a copy. A
 * unit that is the product itself has no choices.
 */
export const choicesOf = ({ product, unit }: Article): Choices =>
  product.variants.find((variant) => variant === unit)?.choices ?? {};

/**
 * A variant has to agree on each option of the product, so a partial set of choices normally finds
 * nothing. Without options the first variant matches, if there is one.
 */
export const variantWith = (product: Product, choices: Choices) =>
  product.variants.find((variant) =>
    product.options.every(({ id }) => variant.choices[id] === choices[id]),
  );

function optionRow(shop: ShopState, shown: Article, option: ProductOption): ProductVariantOption {
  const { product } = shown;
  const choices = choicesOf(shown);
  const values = option.values.flatMap(({ value, swatch }, index) => {
    // Changes this one option and keeps the others. With Gold in size 7 shown, the value 8 in the
    // size row looks for Gold in size 8.
    const unit = variantWith(product, { ...choices, [option.id]: value });
    // Combinations that aren't made are left out, while sold-out ones stay and are merely not
    // selectable. The ids count the original values, so they don't shift when one is skipped.
    if (!unit) return [];
    return {
      id: `${option.id}-${index + 1}`,
      productId: unit.sku,
      value,
      displayValue: value,
      selectable: stockOf(shop, { product, unit }) > 0,
      selected: unit === shown.unit,
      hasAllValues: true,
      imageObj: { swatchImage: swatch ? sizedPicture(shop, swatch) : '' },
    };
  });
  return { id: option.id, displayName: option.displayName, values };
}

function setMember(shop: ShopState, { product, unit }: Article): ProductSetItem {
  // Built from all variants, but sent just when the product has a `size` option.
  const sizes = product.variants.map((variant) => ({
    productId: variant.sku,
    value: variant.choices.size ?? '',
    name: variant.name,
    price: variant.price,
    orderable: stockOf(shop, { product, unit: variant }) > 0,
  }));
  // Prices here are in dollars as the catalogue has them, whereas `stavioOf` expects cents, hence
  // the conversion.
  return {
    sku: unit.sku,
    name: unit.name,
    price: { current: unit.price },
    stavio: stavioOf(product, cents(product.price)),
    images: { medium: allPictures(shop, unit) },
    variants: product.options.some(({ id }) => id === 'size')
      ? [{ id: 'size', product: sizes }]
      : [],
  };
}

function setOf(shop: ShopState, shown: Article) {
  // A product in several sets shows the first one found.
  const set = productSets.find(({ members }) => members.includes(shown.product));
  const others = set?.members.filter((member) => member !== shown.product) ?? [];
  // The shown article leads and keeps its chosen variant. The other members appear as plain
  // products, since nobody has chosen a variant for them.
  const members = [shown, ...others.map((product) => ({ product, unit: product }))];
  return {
    productSetDetails: set ? members.map((member) => setMember(shop, member)) : [],
    productSetID: set?.id,
  };
}

/**
 * The coupon is offered on each product, the instalment plan just where the product has
 * instalments.
 */
function offersOn({ instalments }: Product): ProductOffer[] {
  const code = COUPON.code.toUpperCase();
  const coupon = {
    voucher: true,
    title: `${COUPON.percentOff}% off with ${code}`,
    description: `<p>Enter <strong>${code}</strong> in your cart to save on your whole order.</p>`,
  };
  const stavio = {
    voucher: false,
    title: `${instalments} easy payments with Stavio`,
    description:
      '<p>Pay one part today and the rest monthly, with <strong>no interest</strong>.</p>',
  };
  return instalments > 0 ? [coupon, stavio] : [coupon];
}

function deliveryTo(shop: ShopState, shopper: Shopper) {
  // Guests, and customers without a default address, get the country as their location.
  const address = isCustomer(shopper) ? defaultOf(shopper.shippingAddresses) : undefined;
  return {
    notes: 'Standard delivery',
    estimatedDate: dayText(shop.clock.now() + 7 * DAY),
    location: address ? `${address.town}, ${address.state} ${address.postalCode}` : 'United States',
  };
}

/** Asked for by its own sku, a product with variants shows the first one in stock. */
export function productDetail(shop: ShopState, shopper: Shopper, asked: Article) {
  // Has to come first: the asked unit may be a product whose variants are what is in stock, and
  // what follows has to describe the unit that is really shown.
  const shown = sellable(shop, asked);
  const { product, unit } = shown;
  const quantity = stockOf(shop, shown);
  // The terms on which the unit would be sold right now, so the price and instalments match what
  // adding it to the cart would use.
  const terms = lineFor(shop, shown);
  const isOnAir = terms.origin === 'tv';
  // On air the television price replaces `current`. The spread comes second so that it wins over
  // the normal price; the other price fields stay.
  const price = { ...priceOf(shown), ...(isOnAir && { current: dollars(terms.price) }) };
  const saved = savedPercent(shown);
  // `sku` repeats the one asked for, even if another unit is shown, so the caller can match the
  // answer to its request. The shown variant can be told from the selected values in the option
  // rows. When it is sold out, `delivery` is an empty object, and with no saving `savedPercentage`
  // is empty instead of 0%.
  return {
    sku: asked.unit.sku,
    name: unit.name,
    genericName: unit.genericName,
    link: productUrl(shop, product),
    images: { swatch: allPictures(shop, unit) },
    ...(product.video ? { isVideo: true, video: mediaUrl(shop, product.video) } : { video: '' }),
    badge: product.badge ?? '',
    isClearance: isClearance(product),
    price: { ...price, sale: { ...price.sale, savedPercentage: saved ? `${saved}%` : '' } },
    stavio: stavioOf(terms, terms.price),
    quantity,
    isAvailable: quantity > 0,
    isOnAir,
    wishlistInfo: wishlistInfo(shopper, product),
    description: unit.description,
    features: unit.features,
    delivery: quantity > 0 ? deliveryTo(shop, shopper) : {},
    availableOffers: offersOn(product),
    multiLevelBaseOptions: product.options.map((option) => optionRow(shop, shown, option)),
    ...setOf(shop, shown),
    buyMoreSaveMore: product.buyMoreSaveMore.map(
      ({ units, percentOff }) => `BUY ${units}, Get ${percentOff}% OFF`,
    ),
  } satisfies ProductDetailRecord;
}
