import { plainAmount } from '@/foundation/money';
import { decisionAt, payPalOrderOf } from './payPalRules';

const SHOP = 'http://localhost:4600';

test.each([
  [`${SHOP}/return?token=PP1&PayerID=X`, { kind: 'approved', orderId: 'PP1' }],
  [`${SHOP}/cancel?token=PP1`, { kind: 'cancelled' }],
  [`${SHOP}/return`, undefined],
  [`${SHOP}/return/policy?token=PP1`, undefined],
  [`https://pay.example/login?token=PP1&next=${SHOP}/return`, undefined],
  [`https://pay.example/login?back=${SHOP}/cancel`, undefined],
  [`${SHOP}@pay.example/return?token=PP1`, undefined],
  ['http://localhost:4601/return?token=PP1', undefined],
  ['not a URL', undefined],
])('the approval page at %s means %j', (url, decision) => {
  expect(decisionAt(url)).toEqual(decision);
});

test.each([
  ['$1,299.50', '1299.50'],
  [59.9, '59.90'],
  [null, ''],
])('the total %j is sent as %j', (total, amount) => {
  expect(plainAmount(total)).toBe(amount);
});

test.each([
  undefined,
  { data: null },
  { data: { authToken: 'a' } },
  { data: { links: [{ rel: 'self', href: SHOP }] } },
  { data: { links: [{ rel: 'approve', href: 'javascript:void(0)' }] } },
  { errorCode: 'E1', data: { links: [{ rel: 'approve', href: SHOP }] } },
])('the response %j is no order', (response) => {
  expect(payPalOrderOf(response)).toBeUndefined();
});
