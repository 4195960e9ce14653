import type { OrderStatus } from '@/foundation/records/orders';
import { carrierEvents, trackingPill, trackingSteps } from './OrderDetails/tracking';
import { canCancel, describeStatus } from './orderStatus';

const PLACED = 'Order Placed on 03/09/2024';
const SIGNS = { done: '✓', current: '•', due: '$', upcoming: '-' };

it.each([
  ['Authorization Success', 'Success', '✓•---', PLACED, true],
  ['Payment Taken', 'Payment Taken', '✓•---', PLACED, true],
  ['Invoiced', 'Invoiced', '✓✓•--', PLACED, false],
  ['Partial Manifest', 'Partly Shipped', '✓✓✓•-', PLACED, false],
  ['INTR', 'Shipped', '✓✓✓•-', PLACED, false],
  ['Shipped', 'Shipped', '✓✓✓•-', PLACED, false],
  ['Out of Delivery', 'Out of Delivery', '✓✓✓•-', PLACED, false],
  ['DLDV', 'Delivered', '✓✓✓✓✓', 'Delivered', false],
  ['Delivered', 'Delivered', '✓✓✓✓✓', 'Delivered', false],
  ['Cancelled', 'Cancelled', '✓----', undefined, false],
  ['Authorization Failed', 'Authorization Failed', '✓----', undefined, false],
  ['invoiced', undefined, '✓•---', undefined, false],
  ['constructor', undefined, '✓•---', undefined, false],
])('%s has the chip %s and the steps %s', (text, chip, steps, pill, isCancellable) => {
  const status = text as OrderStatus;

  expect(describeStatus(status)?.label).toBe(chip);
  expect(
    trackingSteps(status)
      .map(({ mark }) => SIGNS[mark])
      .join(''),
  ).toBe(steps);
  expect(trackingPill({ status, date: '2024-03-09T12:00:00' })?.label).toBe(pill);
  expect(canCancel(status)).toBe(isCancellable);
});

it("shows the carrier's events unless the link is empty or null", () => {
  const location = { city: 'Austin', state: '', country: 'US' };
  const narvarData = {
    events: [{ date: '2024-03-03T18:05:00', carrier_code_description: 'Picked up', location }],
  };

  expect(carrierEvents({ narvarData })).toEqual([
    { date: '03/03/2024', time: '18:05', description: 'Picked up', place: 'Austin, US' },
  ]);
  expect(carrierEvents({ narvarData, trackingUrl: '' })).toEqual([]);
  expect(carrierEvents({ narvarData, trackingUrl: null })).toEqual([]);
});
