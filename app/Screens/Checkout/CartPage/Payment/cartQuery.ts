import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import { withQuery } from '@/foundation/queries';
import type { AuctionCartLine, CartQuery } from '@/foundation/records/cart';

const CHECKOUT_DETAILS = { getAddress: true, getCards: true };

const asQuery = (query: CartQuery) => withQuery('', { ...query }).slice(1);

export function fixedPriceQuery({ expressPaypal, paypalorderId, paypaltoken }: PaymentOrderParams) {
  const isApproved = expressPaypal === true && Boolean(paypalorderId && paypaltoken);
  return asQuery({
    cartType: 'Regular',
    ...CHECKOUT_DETAILS,
    ...(isApproved && { orderId: paypalorderId, paypalAuthToken: paypaltoken }),
  });
}

const listIn = <Entry>(value: Entry[] | undefined) => (Array.isArray(value) ? value : []);

function rowsOf({ selectedData }: PaymentOrderParams) {
  if (typeof selectedData !== 'string') return listIn(selectedData);
  try {
    return listIn<{ sku?: string }>(JSON.parse(selectedData));
  } catch {
    return [];
  }
}

function chosenIn(params: PaymentOrderParams, tickedInCart: AuctionCartLine[] | undefined) {
  if (params.screen === 'ZelvaAuction') return [params.sku];
  if (params.screen === 'ZelvaAuctionBidHistoryPage') return rowsOf(params).map((row) => row?.sku);
  return listIn(tickedInCart).map((line) => line?.product?.sku);
}

/** The skus of the won auctions that the shopper has chosen to pay for. */
export const skusToPay = (params: PaymentOrderParams, tickedInCart?: AuctionCartLine[]) =>
  chosenIn(params, tickedInCart).filter(Boolean).map(String);

/** Nothing without a selection, which the back end could take to mean every won auction. */
export function auctionQuery(skus: string[]) {
  if (skus.length === 0) return undefined;
  return asQuery({
    cartType: 'zelvaauction',
    ...CHECKOUT_DETAILS,
    refresh: true,
    selectedProducts: [...new Set(skus)].join(','),
  });
}
