/*
 * Checks the schedule rules on orders written as short strings, one letter for each instalment.
 * orderOf turns such a string into an order and offersOf reduces its schedule to the payment
 * offers, so a test compares buttons, pill and request bodies by row position.
 */
import type { Instalment, OrderStatus } from '@/foundation/records/orders';
import { canChangeCard, cardChangeBody, scheduleOf, schedulePill } from './schedule';

/** One letter for each row: "x" is paid, "o" pending. */
function orderOf(rows: string, status: OrderStatus = 'Invoiced') {
  // Ids, numbers and dates follow the position, so the third letter of "xxoo" becomes row-3,
  // number 3, due 03/15/2027. The date pattern holds for up to nine rows.
  const emiDetails = [...rows].map((letter, index): Instalment => ({
    id: `row-${index + 1}`,
    number: index + 1,
    title: '',
    status: letter === 'x' ? 'Paid' : 'Pending',
    date: `0${index + 1}/15/2027`,
    amount: '$25.00',
    cardType: 'Visa',
    lastFourDigits: '4242',
    paymentId: `payment-${index + 1}`,
  }));
  return { orderId: 'MX1', status, stavioDetails: { amountPaid: '', amountDue: '', emiDetails } };
}

const offersOf = (rows: string, status?: OrderStatus) =>
  scheduleOf(orderOf(rows, status)).map(({ offer }) => offer);

// The third column lists the button titles by row. In ",Pay Now,,Pay All" the first and third rows
// have none, because join writes an undefined title as an empty string.
it.each([
  ['xooo', 'Invoiced', ',Pay Now,,Pay All', 'Due On 02/15/2027', true],
  ['xxxo', 'Invoiced', ',,,Pay All', 'Due On 04/15/2027', true],
  ['xxx', 'Invoiced', ',,', 'Paid on 03/15/2027', false],
  ['xoo', 'Cancelled', ',,', undefined, false],
  ['', 'Invoiced', '', undefined, false],
] as const)(
  'the schedule "%s" of an order that is %s',
  (rows, status, buttons, pill, changesCard) => {
    expect(
      offersOf(rows, status)
        .map((offer) => offer?.title)
        .join(),
    ).toBe(buttons);
    expect(schedulePill(orderOf(rows, status))?.label).toBe(pill);
    expect(canChangeCard(orderOf(rows, status))).toBe(changesCard);
  },
);

it('pays the next row, or all pending ones under the id of the last', () => {
  // The holes skip rows, leaving the third offer (Pay Now) and the fifth (Pay All).
  const [, , next, , all] = offersOf('xxooo');
  const entry = (emiNo: number) => ({ staviodetailId: `row-${emiNo}`, emiNo });

  expect(next?.body).toEqual({ emiDetails: [entry(3)], salesOrderId: 'row-3' });
  expect(all?.body).toEqual({ emiDetails: [3, 4, 5].map(entry), salesOrderId: 'row-5' });
  expect(all?.total).toBe('$75.00');
});

it('enables no payment while the first row is pending', () => {
  expect(offersOf('oo').map((offer) => offer?.isEnabled)).toEqual([false, false]);
});

it('changes the card of the first pending row', () => {
  expect(cardChangeBody(orderOf('xxoo'), { cardId: '7' })).toEqual({
    orderCode: 'MX1',
    paymentId: '7',
    emiNo: 3,
  });
  // Without a picked card, the row's own paymentId is sent.
  expect(cardChangeBody(orderOf('xxoo'), {})?.paymentId).toBe('payment-3');
  expect(cardChangeBody(orderOf('xx'), { cardId: '7' })).toBeUndefined();
});
