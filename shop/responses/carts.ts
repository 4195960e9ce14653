/*
 * Turns a shopper's cart, or a customer's auction wins, into the cart record that the client
 * reads. `regularCart` and `auctionCart` each prepare two parallel lists: lines for the arithmetic
 * and products for display. Both go through `cartData`, which works out the totals once and adds
 * the address and payment details from `checkoutDetails`. `placedOrder` shares the same summary
 * helpers, so a finished order is worded like the cart it came from. Amounts stay in cents until
 * they are written out as dollars or text.
 */
import type {
  AnyCartLine,
  AuctionCartLine,
  CartCard,
  CartData,
  CartLine,
  CartType,
  SelectedPaymentMethod,
  OrderSummaryFormatted,
} from '@/foundation/records/cart';
import type { PlacedOrder } from '@/foundation/records/checkout';
import type { SavedCard } from '@/foundation/records/wallet';
import { isoText } from '../core/calendar.ts';
import { cents, decimalText, dollars, dollarText, sumOf } from '../core/money.ts';
import { couponIdOf, type Cart, type CartEntry } from '../model/carts.ts';
import { defaultOf, isCustomer, type Customer, type Shopper } from '../model/customers.ts';
import { lineName, stockOf } from '../model/inventory.ts';
import type { Order } from '../model/orders.ts';
import {
  DELIVERIES,
  instalmentOf,
  lineTotal,
  percentOffLine,
  totalsOf,
  type Line,
  type Totals,
} from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import { mainPicture } from '../model/urls.ts';
import { lineOfWin, selectedWins, unpaidWins, type Win } from '../model/wins.ts';

/** What the checkout asks for on top of the cart. */
export interface Extras {
  /**
   * Without a flag its key is left out of the record altogether, which differs from an empty
   * address or card list.
   */
  withAddresses?: boolean;
  withCards?: boolean;
}

/**
 * Used credit is the odd one out: it is written by `decimalText` instead of `dollarText`, and as a
 * bare '0' when there is none.
 */
const summaryRows = (totals: Totals): OrderSummaryFormatted => ({
  SubTotal: dollarText(totals.subtotal),
  'S&H': dollarText(totals.shipping),
  Tax: dollarText(totals.tax),
  storeCreditUsed: totals.credit > 0 ? decimalText(totals.credit) : '0',
  Discount: dollarText(totals.discount),
});

/**
 * `total` is the whole price, while `dueToday` is what has to be paid now; the two can differ when
 * lines are paid in instalments.
 */
const amountsDue = ({ total, dueToday }: Totals) => ({
  totalPrice: decimalText(total),
  fullPayableAmount: decimalText(dueToday),
});

export const placedOrder = ({ code, totals }: Order): PlacedOrder => ({
  orderNumber: code,
  orderSummary: amountsDue(totals),
  orderSummaryFormatted: summaryRows(totals),
});

/**
 * Needs the whole cart besides its own entry, because the percentage for buying together depends
 * on the other entries.
 */
function cartLine(shop: ShopState, entry: CartEntry, entries: CartEntry[]): CartLine {
  const { unit } = entry.article;
  const stock = stockOf(shop, entry.article);
  const percentOff = percentOffLine(entry, entries);
  return {
    entryId: entry.id,
    quantity: entry.quantity,
    isSvEntry: entry.inInstalments,
    totalPrice: { value: dollars(lineTotal(entry)), formattedValue: dollarText(lineTotal(entry)) },
    product: {
      sku: unit.sku,
      name: lineName(entry.article),
      productData: { name: unit.name },
      image: mainPicture(shop, unit),
      price: { value: dollars(entry.price) },
      stock: { stockLevel: stock },
      maxQtyPurchasable: stock,
      isPreOrder: false,
      isLiveTVProduct: entry.origin === 'tv',
      isStavio: entry.inInstalments,
      numberOfEmi: entry.instalments,
      emiPrice: dollars(instalmentOf(lineTotal(entry), entry.instalments)),
      promotionBanners: percentOff ? [`<p><b>${percentOff}% off</b> for buying together</p>`] : [],
    },
  };
}

/**
 * The price of a win is written as it stands, without the `dollars` conversion that cart entries
 * go through. Converting it here as well would make it a hundred times too small.
 */
function auctionLine(shop: ShopState, win: Win): AuctionCartLine {
  const { auction, price } = win;
  const { unit } = auction.article;
  const image = mainPicture(shop, unit);
  return {
    auctionId: auction.id,
    quantity: 1,
    isSvEntry: false,
    totalPrice: { value: price },
    image,
    product: {
      sku: unit.sku,
      name: unit.name,
      image,
      formattedPrice: `$${price}`,
      price: { value: price },
      isBuyNow: win.isBuyNow ?? false,
      expirationTime: isoText(win.payBy),
      isLiveTVProduct: false,
    },
  };
}

/**
 * Picks the fields by name, so other fields of the saved card don't reach the cart record.
 * `cardId` goes out as `amsCardID`.
 */
function cartCard({ cardId, tokenId, isDefault, ...card }: SavedCard): CartCard {
  const { cardNumber, nameOnCard, cardTypeCode } = card;
  return { amsCardID: cardId, tokenId, isDefault, cardNumber, nameOnCard, cardTypeCode };
}

const guestCard = ({
  cardNumber,
  nameOnCard,
  cardTypeCode,
  tokenId,
}: SavedCard): SelectedPaymentMethod => ({
  maskedCreditCardNumber: cardNumber,
  owner: nameOnCard,
  type: cardTypeCode,
  tokenId,
});

/**
 * Customers and guests keep their addresses in different places, so exactly one of `customer` and
 * `guest` is set and the rest reads from that one. A missing address becomes an empty object, and
 * the delivery country then falls back to US. Guests get an empty `address` and an empty `card`
 * list when these are asked for; their own card is listed under `selectedPaymentMethods`.
 */
function checkoutDetails(shopper: Shopper, { withAddresses, withCards }: Extras) {
  const customer = isCustomer(shopper) ? shopper : undefined;
  const guest = isCustomer(shopper) ? undefined : shopper;
  const shipping = customer ? defaultOf(customer.shippingAddresses) : guest?.shippingAddress;
  const billing = customer ? defaultOf(customer.billingAddresses) : guest?.billingAddress;
  const defaults = { shippingAddresses: shipping ?? {}, billingAddresses: billing ?? {} };
  return {
    deliveryCountry: shipping?.country.isoCode ?? 'US',
    storeCredit: dollarText(customer?.storeCredit ?? 0),
    selectedBasketAddresses: { shippingAddress: shipping ?? {}, billingAddress: billing ?? {} },
    selectedPaymentMethods: guest?.card ? [guestCard(guest.card)] : [],
    ...(withAddresses && { address: customer ? defaults : {} }),
    ...(withCards && { card: customer?.cards.map(cartCard) ?? [] }),
  };
}

/**
 * `lines` and `products` have to describe the same items, since the totals come from the first and
 * the display from the second. `cart` goes without its entries because the lines of an auction
 * cart come from wins.
 */
interface Contents<Product extends AnyCartLine> {
  type: CartType;
  cart: Omit<Cart, 'entries'>;
  lines: Line[];
  products: Product[];
}

function cartData<Product extends AnyCartLine>(
  shop: ShopState,
  shopper: Shopper,
  { type, cart, lines, products }: Contents<Product>,
  extras: Extras,
): CartData<Product> {
  const totals = totalsOf(lines, cart);
  const retailValue = sumOf(lines, (line) => cents(line.article.unit.retailValue) * line.quantity);
  // The saving is the gap to the retail value plus the discount. With a retail value of $100, a
  // subtotal of $80 and a discount of $8 it is $28. When the subtotal is above the retail value,
  // the gap counts as 0 and doesn't eat into the discount.
  const saving = Math.max(0, retailValue - totals.subtotal) + totals.discount;
  const { coupon } = cart;
  // Some fields follow their own rule. A gift message makes a gift order even when it is empty,
  // because only undefined means no gift. The delivery methods are sent without `cost` and
  // `freeOver`. `auctionProductsQuantity` counts the unpaid wins in either type of cart, whether
  // they are selected or not.
  return {
    cartCode: cart.code,
    products,
    orderSummary: {
      ...amountsDue(totals),
      formattedTotalPrice: dollarText(totals.total),
      deliveryCost: { formattedValue: dollarText(totals.shipping) },
      totalTax: decimalText(totals.tax),
      totalDiscounts: decimalText(totals.discount),
      isGiftOrder: cart.giftMessage !== undefined,
      giftMessage: cart.giftMessage ?? null,
    },
    orderSummaryFormatted: summaryRows(totals),
    totalSavingPrice: { formattedValue: dollarText(saving) },
    deliveryItems: sumOf(lines, ({ quantity }) => quantity),
    deliveryMode: cart.delivery.id,
    shippingData: { methods: DELIVERIES[type].map(({ cost, freeOver, ...mode }) => mode) },
    voucherCode: coupon ? [{ couponCode: coupon.code, couponLineItemID: couponIdOf(cart) }] : [],
    storeCreditUsed: dollars(totals.credit),
    auctionProductsQuantity: unpaidWins(shop, shopper).length,
    ...checkoutDetails(shopper, extras),
  };
}

export function regularCart(shop: ShopState, shopper: Shopper, extras: Extras = {}) {
  const { cart } = shopper;
  const products = cart.entries.map((entry) => cartLine(shop, entry, cart.entries));
  return cartData(shop, shopper, { type: 'Regular', cart, lines: cart.entries, products }, extras);
}

/** Only the selected wins, while there is a selection. */
export function auctionCart(shop: ShopState, customer: Customer, extras: Extras = {}) {
  const cart = customer.auctionCart;
  const wins = selectedWins(shop, customer);
  const products = wins.map((win) => auctionLine(shop, win));
  // Made from the same `wins` as the products, so the totals cover just what is listed.
  const lines = wins.map(lineOfWin);
  return cartData(shop, customer, { type: 'zelvaauction', cart, lines, products }, extras);
}
