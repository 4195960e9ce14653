/*
 * Turns stored orders into the rows of the order history and the detail page of one order.
 * `orderRow` gives the short form; `orderDetail` adds lines, totals, address, payment and
 * tracking, and calls `schedule` for orders paid in instalments. Whether an order counts as such
 * depends solely on its list of instalments not being empty. The orders themselves are read and
 * never changed.
 */
import type {
  Instalment,
  OrderDetail,
  OrderHistoryRow,
  StavioDetails,
} from '@/foundation/records/orders';
import type { SavedCard } from '@/foundation/records/wallet';
import { isoText, studioTime } from '../core/calendar.ts';
import { decimalText, dollarText, sumOf } from '../core/money.ts';
import { lineName } from '../model/inventory.ts';
import { isPaid, type Order, type Payment } from '../model/orders.ts';
import type { ShopState } from '../model/state.ts';
import { mainPicture, pageUrl } from '../model/urls.ts';

/**
 * Just this one card type is spelled differently in order records; others pass through unchanged.
 */
const brandOf = ({ cardTypeCode }: SavedCard) =>
  cardTypeCode === 'Master Card' ? 'Mastercard' : cardTypeCode;

/**
 * Works on masked numbers too, as long as the last four characters are the digits. A shorter text
 * comes back whole.
 */
const lastDigitsOf = ({ cardNumber }: SavedCard) => cardNumber.slice(-4);

/**
 * Adds up cents, and gives 0 for an empty list.
 */
export const amountOf = (instalments: Payment[]) => sumOf(instalments, ({ amount }) => amount);

export function orderRow(shop: ShopState, order: Order): OrderHistoryRow {
  // The history shows studio time, whereas `orderDetail` sends the moment itself as ISO text.
  const { date, clock, meridiem } = studioTime(order.placedAt);
  return {
    id: order.id,
    orderId: order.code,
    date: `${date} ${clock} ${meridiem}`,
    status: order.status,
    isStavio: order.instalments.length > 0,
    products: order.lines.map(({ article }) => ({ images: mainPicture(shop, article.unit) })),
  };
}

/**
 * The date is the day of payment once there is one, and the due day until then. Brand and digits
 * come from the instalment's own card, which may differ from the card of the order.
 */
const instalmentRow = (instalment: Payment): Instalment => ({
  id: instalment.id,
  number: instalment.number,
  title: `Payment ${instalment.number}`,
  status: isPaid(instalment) ? 'Paid' : 'Pending',
  date: studioTime(instalment.paidAt ?? instalment.dueAt).date,
  amount: dollarText(instalment.amount),
  cardType: brandOf(instalment.card),
  lastFourDigits: lastDigitsOf(instalment.card),
  paymentId: instalment.card.paymentId,
});

function schedule({ instalments, status }: Order): StavioDetails {
  // A cancelled order owes nothing more, but what was paid still counts. Of four payments of $25
  // with one paid, $25 is paid and $75 due; after cancelling, the due amount is $0. The unpaid
  // rows stay in `emiDetails` as Pending.
  const due = status === 'Cancelled' ? [] : instalments.filter((each) => !isPaid(each));
  return {
    amountPaid: dollarText(amountOf(instalments.filter(isPaid))),
    amountDue: dollarText(amountOf(due)),
    emiDetails: instalments.map(instalmentRow),
  };
}

export function orderDetail(shop: ShopState, order: Order): OrderDetail {
  const { totals, tracking, card } = order;
  const { line1, line2, town, state, postalCode, country } = order.shippingAddress;
  // Amounts go out through `decimalText`, unlike the cart's summary, which mostly uses
  // `dollarText` under the same keys. `price` is the one stored on the order line, so later price
  // changes don't touch old orders. `productId` is the sku of the product, even when a variant was
  // bought. The card fields and `stavioDetails` are left out when the order has no card or no
  // instalments, while a missing tracking URL is null.
  return {
    id: order.id,
    orderId: order.code,
    date: isoText(order.placedAt),
    status: order.status,
    totalAmount: decimalText(totals.total),
    quantity: sumOf(order.lines, ({ quantity }) => quantity),
    products: order.lines.map(({ article, price, quantity }) => ({
      images: mainPicture(shop, article.unit),
      name: lineName(article),
      price: decimalText(price),
      quantity,
      productId: article.product.sku,
    })),
    orderSummaryFormatted: {
      SubTotal: decimalText(totals.subtotal),
      'S&H': decimalText(totals.shipping),
      Tax: decimalText(totals.tax),
      storeCreditUsed: decimalText(totals.credit),
      Discount: decimalText(totals.discount),
    },
    shippingAddress: {
      // Like the real back end, this writes "null" for a missing second line.
      street: `${line1}, ${line2}, ${town}, ${state} ${postalCode}`,
      street2: null,
      country: country.name,
      shippingMethod: order.delivery.name,
    },
    paymentMethod: {
      paymentType: order.paymentType,
      ...(card && { creditCardType: brandOf(card), lastCardDigit: lastDigitsOf(card) }),
    },
    trackingDetail: {
      trackingUrl: tracking.length > 0 ? pageUrl(shop, '/marvix/tracking/dhl') : null,
      narvarData: { events: tracking },
    },
    ...(order.instalments.length > 0 && { stavioDetails: schedule(order) }),
  };
}
