import type { OrderDetail, OrderStatus, TrackingEvent } from '@/foundation/records/orders';
import { joinPresent } from '@/foundation/text';
import { showDate } from '@/foundation/time';
import { describeStatus, labelled, showOrderDate, type Pill, type Stage } from '../orderStatus';

export type Mark = 'done' | 'current' | 'due' | 'upcoming';

const STEPS = ['Order Placed', 'Invoiced', 'Shipped', 'Out for Delivery', 'Delivered'];

const STEPS_DONE: Record<Stage, number> = {
  placed: 1,
  invoiced: 2,
  shipped: 3,
  outForDelivery: 3,
  delivered: 5,
};

export function trackingSteps(status: OrderStatus) {
  const { stage = 'placed', group } = describeStatus(status) ?? {};
  const done = STEPS_DONE[stage];

  function markOf(index: number): Mark {
    if (index < done) return 'done';
    return index === done && group !== 'stopped' ? 'current' : 'upcoming';
  }

  return STEPS.map((label, index) => {
    const mark = markOf(index);
    return { label, mark, isDimmed: stage === 'placed' ? mark !== 'done' : mark === 'upcoming' };
  });
}

export function trackingPill({
  status,
  date,
}: Pick<OrderDetail, 'status' | 'date'>): Pill | undefined {
  const stage = describeStatus(status)?.stage;
  if (!stage) return undefined;
  if (stage === 'delivered') return { group: 'delivered', label: 'Delivered' };
  return { group: 'inProgress', label: `Order Placed${labelled(' on ', showOrderDate(date))}` };
}

const eventTexts = ({ date, carrier_code_description, location }: TrackingEvent) => ({
  date: showOrderDate(date),
  time: showDate(date, 'HH:mm'),
  description: carrier_code_description,
  place: joinPresent([location?.city, location?.state, location?.country], ', '),
});

/** An empty or null link hides the events; an absent one does not. */
export function carrierEvents(tracking: Partial<OrderDetail['trackingDetail']> | undefined) {
  if (tracking?.trackingUrl === '' || tracking?.trackingUrl === null) return [];
  return tracking?.narvarData?.events?.map(eventTexts) ?? [];
}
