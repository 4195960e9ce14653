/*
 * Lets a customer order with one request and manages the two switches for ordering without a
 * checkout, Fast Buy and auto pay. An order passes through a fixed sequence: the switch is
 * checked, the body becomes priced lines, stock is checked, and only then is the order placed with
 * the customer's preferred delivery. Both switches share the same conditions and defaults but are
 * stored separately.
 */
import type {
  AutoPayStatus,
  AutoPayEnableDisableRequest,
  FastBuyOrderData,
  FastBuyOrderRequest,
  FastBuyStatus,
  FastBuyEnableRequest,
} from '@/foundation/records/fastBuy';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, readId, readList } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { canOrderAtOnce, orderingDefaults, setSwitch, type Customer } from '../model/customers.ts';
import { articleFor, shortageOf } from '../model/inventory.ts';
import { asBuyAll, lineFor } from '../model/offers.ts';
import { placeOrder } from '../model/orders.ts';
import { preferredDelivery } from '../model/preferences.ts';
import type { Line } from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import { placedOrder } from '../responses/carts.ts';

/**
 * The stored wish alone is not enough: the answer is true only while the customer can also order
 * at once. A customer who loses that ability therefore reads as disabled, even with the wish still
 * set.
 */
const fastBuyStatus = (customer: Customer): FastBuyStatus => ({
  enabled: customer.wantsFastBuy && canOrderAtOnce(customer),
  ...orderingDefaults(customer),
});

const autoPayStatus = (customer: Customer): AutoPayStatus => ({
  enable: customer.wantsAutoPay && canOrderAtOnce(customer),
  ...orderingDefaults(customer),
});

/** Prices and discounts in the body are what the card showed; the shop charges its own. */
function orderedLines(shop: ShopState, body: unknown): Line[] {
  const fields = fieldsOf<FastBuyOrderRequest>(body);
  const inInstalments = fields.flag('isStavio');
  // The one quantity in the body applies to each product of a bundle. An instalment count of 0
  // marks an item that cannot be paid that way, so one such item refuses the whole request.
  const lineOf = (id: unknown) => {
    const line = lineFor(shop, articleFor(readId(id)), fields.count('quantity'));
    if (inInstalments && line.instalments === 0) refuse('Stavio is not offered for this item.');
    return { ...line, inInstalments };
  };
  // The form of productId decides: a list is handled as a bundle, even with a single id in it, and
  // anything else as one line.
  const ids = fields.raw('productId');
  return Array.isArray(ids) ? asBuyAll(shop, readList(ids).map(lineOf)) : [lineOf(ids)];
}

export const fastBuyRoutes: Routes = (shop, on) => {
  on.customer('GET /api/v1/profile/fastbuy', ({ customer }) => ({ data: fastBuyStatus(customer) }));

  on.customer('PUT /api/v1/profile/fastbuy', ({ body, customer }) => {
    // Set first and read afterwards, so the answer shows the state that now holds.
    setSwitch(customer, 'wantsFastBuy', fieldsOf<FastBuyEnableRequest>(body).flag('enabled'));
    return { data: fastBuyStatus(customer) };
  });

  on.customer(
    'POST /api/v1/placeorder/fastbuy',
    ({ body, customer }): RouteResponse<FastBuyOrderData> => {
      // Uses the same status that the profile route reports, so what the client sees and what is
      // allowed cannot drift apart.
      if (!fastBuyStatus(customer).enabled) refuse('Please enable Fast Buy first.');
      const lines = orderedLines(shop, body);
      // Lines with enough stock give an empty list and vanish in the flattening, which leaves the
      // first shortage, if there is one.
      const [shortage] = lines.flatMap(
        (line) => shortageOf(shop, line.article, line.quantity) ?? [],
      );
      // Returned and not refused, so a sold-out item is answered with a normal status, empty data
      // and the reason as the message.
      if (shortage) return { data: {}, message: shortage };

      const delivery = preferredDelivery(customer.preferences, 'Regular');
      const order = placeOrder(shop, customer, lines, { delivery });
      return { data: placedOrder(order), message: 'Your order has been placed.' };
    },
  );

  on.customer('GET /api/v1/autopay', ({ customer }) => ({ data: autoPayStatus(customer) }));

  on.customer('POST /api/v1/autoPay', ({ body, customer }) => {
    const fields = fieldsOf<AutoPayEnableDisableRequest>(body);
    const wanted = fields.flag('autoPayEnable');
    // The terms matter only when switching on; switching off works without them.
    if (wanted && !fields.optionalFlag('termsConditions')) refuse('Please accept the terms first.');
    setSwitch(customer, 'wantsAutoPay', wanted);
    return { data: autoPayStatus(customer) };
  });
};
