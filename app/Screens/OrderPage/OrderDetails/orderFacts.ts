import type { OrderSummaryFormatted } from '@/foundation/records/cart';
import type { CancelOrderRequest, OrderDetail } from '@/foundation/records/orders';
import { asText } from '@/foundation/text';

const WALLETS = ['GooglePay', 'ApplePay', 'PayPal'];

export function summaryRows(summary: Partial<OrderSummaryFormatted> | undefined) {
  const optional = (label: string, amount: string | undefined, hiddenAt: string[]) =>
    ['', ...hiddenAt].includes(asText(amount)) ? [] : [{ label, amount }];
  return [
    { label: 'Subtotal', amount: summary?.SubTotal },
    { label: 'Shipping & Handling', amount: summary?.['S&H'] },
    { label: 'Estimated Tax', amount: summary?.Tax },
    ...optional('Store Credit Used', summary?.storeCreditUsed, ['0', '0.00']),
    ...optional('Discount', summary?.Discount, ['0.00']),
  ];
}

/** The server joins the address into one line and writes "null" for its missing parts. */
const withoutNulls = (line: string | null | undefined) =>
  asText(line)
    .replace(/\bnull\b,? ?/g, '')
    .replace(/,$/, '');

/** The end of that line, such as "Austin, TX 78704". */
const TOWN = /, ([^,]+, [A-Z]{2} [\w -]+)$/;

/** As saved addresses are shown: the street, then the town, then the country if it is abroad. */
export function addressLines(address: Partial<OrderDetail['shippingAddress']> | undefined) {
  const [street = '', town] = withoutNulls(address?.street).split(TOWN);
  const country = asText(address?.country);
  const isHome = /^(usa?|united states)$/i.test(country);
  return [street, withoutNulls(address?.street2), town, isHome ? '' : country].filter(Boolean);
}

export const paymentBrand = (method: OrderDetail['paymentMethod'] | undefined) =>
  method && WALLETS.includes(method.paymentType) ? method.paymentType : method?.creditCardType;

export const cancelRequest = (
  { id, orderId }: OrderDetail,
  reasonText: string,
): CancelOrderRequest => ({
  orderId: id,
  orderCode: orderId,
  reasonText,
  isEmail: 'false',
  isGuestTrack: 'false',
});
