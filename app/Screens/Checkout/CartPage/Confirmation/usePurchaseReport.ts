import { useEffect } from 'react';
import { logPurchaseEvent } from '@/foundation/analytics/firebaseEvents';
import { purchase } from '@/foundation/analytics/insiderEvents';
import { uxCamPurchase } from '@/foundation/analytics/uxCamEvents';
import { toDollars } from '@/foundation/money';
import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import type { AnyCartLine } from '@/foundation/records/cart';
import type { PlacedOrder } from '@/foundation/records/checkout';
import { DYCollectEventAction } from '@/state/actions/personalisation';
import { useAppDispatch } from '@/state/hooks';
import { linesOf } from '../blocks/cartFacts';

const personalisationEvent = (order: PlacedOrder, lines: AnyCartLine[]) => ({
  name: 'Purchase',
  properties: {
    dyType: 'purchase-v1',
    uniqueTransactionId: order.orderNumber,
    value: order.orderSummary?.totalPrice,
    currency: 'USD',
    cart: lines.map(({ totalPrice, quantity, product }) => ({
      itemPrice: totalPrice?.value || undefined,
      quantity: quantity || undefined,
      productId: product?.sku || undefined,
    })),
  },
});

// The browser's Forward opens a confirmation a second time.
const reported = new Set<string>();

function report(order: PlacedOrder, { cart, affiliation = 'FPC' }: OrderConfirmationParams) {
  const lines = linesOf(cart);
  purchase(cart, order);
  uxCamPurchase(order);
  logPurchaseEvent({
    affiliation: lines.length > 0 ? affiliation : 'FastBuy',
    value: toDollars(order.orderSummary?.totalPrice),
    currency: 'USD',
    transaction_id: order.orderNumber,
    items: lines.map(({ product, quantity }) => ({
      item_list_id: affiliation,
      item_name: product?.name,
      item_id: product?.sku,
      price: toDollars(product?.price?.value),
      quantity,
    })),
  });
}

/** Reports each order once to the analytics services. A Fast Buy has no cart, and so no items. */
export function usePurchaseReport(params: OrderConfirmationParams) {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const { order, cart, isReopened } = params;
    if (!order || isReopened || reported.has(order.orderNumber)) return;
    if (order.orderNumber) reported.add(order.orderNumber);
    const lines = linesOf(cart);
    if (lines.length > 0) {
      void dispatch(DYCollectEventAction({ events: [personalisationEvent(order, lines)] }));
    }
    try {
      report(order, params);
    } catch {
      // Whatever goes wrong there, the shopper must read that the order was placed.
    }
  }, [params, dispatch]);
}
