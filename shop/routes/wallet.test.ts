/*
 * Tests saved cards and store credit through requests to a shop made afresh for each test. The
 * addCard helper sends a valid card, and a test overrides single fields to make it invalid.
 */
import type { CartData } from '@/foundation/records/cart';
import type { WalletData } from '@/foundation/records/wallet';
import type { Shop } from '../createShop.ts';
import { GIFT_CARDS } from '../seed/giftCards.ts';
import { stillShop, visit, type Visitor } from '../testing/visit.ts';

let shop: Shop;
beforeEach(() => {
  shop = stillShop();
});

const addCard = (shopper: Visitor, changes = {}) =>
  shopper.post<WalletData>('wallet/add', {
    type: 'CREDIT_CARD',
    isDefault: true,
    cardInfo: {
      type: 'Visa',
      name: 'Ada Stone',
      cardNumber: '4111111111111111',
      cvv: '123',
      expirationMonth: '03',
      expirationYear: '2027',
      ...changes,
    },
  });

it('makes a new card the default, and keeps only its last digits', async () => {
  const { cards } = (await addCard(visit(shop, 'complete'))).data;

  // The two cards seeded for this customer come first, and neither may remain the default.
  expect(cards.map(({ isDefault }) => isDefault)).toEqual([false, false, true]);
  expect(cards[2]?.cardNumber).toBe('************1111');
});

// Each row spoils one field. The changed card number has a Luhn sum of 31 instead of 30, and
// 02/2027 is already over by the shop's clock, whereas the helper's 03/2027 is still accepted.
it.each([
  { type: undefined },
  { type: 'Amex' },
  { cardNumber: '4111111111111112' },
  { cvv: '12' },
  { expirationMonth: '02' },
])('refuses a card with %j', async (changes) => {
  expect((await addCard(visit(shop, 'empty'), changes)).status).toBe(400);
});

it("puts a guest's card into the cart", async () => {
  const guest = visit(shop);
  await addCard(guest);

  // Looks in the cart because the wallet answers a guest with an empty list even after a card was
  // added.
  const cart = await guest.get<CartData>('cart?cartType=Regular&getAddress=true&getCards=true');
  expect(cart.data.selectedPaymentMethods).toMatchObject([{ owner: 'Ada Stone', type: 'Visa' }]);
});

it('credits a gift card once, and only with its PIN', async () => {
  const customer = visit(shop, 'empty');
  const { number, pin } = GIFT_CARDS.partlySpent;
  const redeem = async (giftcardpin: string) =>
    (await customer.post('credits/redeem', { giftcardnumber: number, giftcardpin })).status;
  expect((await customer.get('credits')).data).toBe('$0');

  // The calls run in this order: a wrong PIN must not use up the card, the right one credits it,
  // and a repeat is refused.
  expect([await redeem('00000000'), await redeem(pin), await redeem(pin)]).toEqual([400, 200, 400]);
  expect((await customer.get('credits')).data).toBe('$12.50');
});
