import type { BidHistoryRow } from '@/foundation/records/auction';
import { isPayable, orderStatusOf, outcomeOf, reconciled, toggled } from './bidHistoryRules';

const row = (auctionCode: string, sku: string, more: Partial<BidHistoryRow> = {}) =>
  ({
    auctionCode,
    sku,
    bidStatus: 'Won',
    orderStatus: 'PAY',
    expirationTime: '',
    ...more,
  }) as BidHistoryRow;

test.each<[Partial<BidHistoryRow>, string, string | undefined, boolean]>([
  [{}, 'You Won!', undefined, true],
  [{ isBuyNow: true }, 'Buy Now', undefined, true],
  [{ expirationTime: undefined }, 'You Won!', 'Expired', false],
  [{ orderStatus: 'Expired' }, 'You Won!', 'Expired', false],
  [{ orderStatus: 'Order Created', expirationTime: undefined }, 'You Won!', 'Order Created', false],
  [{ orderStatus: 'Expired', bidStatus: 'Lost' }, 'You Lost', undefined, false],
])('%p reads %p and %p; payable: %p', (fields, ...expected) => {
  const shown = row('1', 'ring', fields);
  expect([outcomeOf(shown), orderStatusOf(shown), isPayable(shown)]).toEqual(expected);
});

const [ring, sameRing, watch] = [row('1', 'ring'), row('2', 'ring'), row('3', 'watch')];
const lostRing = row('4', 'ring', { bidStatus: 'Lost' });
const paidRing = row('1', 'ring', { orderStatus: 'Order Created' });

test('payable rows that share a sku are ticked and unticked together', () => {
  const rows = [ring, watch, sameRing, lostRing];
  const ticked = toggled([watch], rows, sameRing);
  expect(ticked).toEqual([watch, ring, sameRing]);
  expect(toggled(ticked, rows, ring)).toEqual([watch]);
});

test.each([
  ['keeps rows of other pages', [watch], [ring]],
  ['drops a row that was paid', [paidRing, watch], []],
  ['keeps a row beside a lost one of its sku', [lostRing], [ring]],
  ['counts a row that shows as ticked by its sku', [sameRing], [ring, sameRing]],
  ['does not pass the tick of a paid row on', [paidRing, sameRing], []],
])('a new response %s', (_, rows, selection) => {
  expect(reconciled([ring], rows)).toEqual(selection);
});
