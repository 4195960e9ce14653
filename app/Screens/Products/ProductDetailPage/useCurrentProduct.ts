import { useEffect, useEffectEvent, useState } from 'react';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ProductDetailParams } from '@/foundation/navigation/params/catalogue';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { ProductDetailRecord, ProductVariantValue } from '@/foundation/records/product';
import { updateRecentlyViewedItems } from '@/foundation/storage/recentlyViewed';
import { keepChoice, keptChoice } from '@/platform/keptChoices';
import { DYCollectEventAction } from '@/state/actions/personalisation';
import { ProductDetailAPIAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { isMissing } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import {
  isShown,
  received,
  notLoaded,
  opened,
  picked,
  productIdOf,
  reloaded,
  type CurrentProduct,
  type DetailRequest,
  type LoadProblem,
} from './model/currentProduct';
import { SIZE_ROW } from './model/variants';

const attributeChange = (attributeType: string, attributeValue: string) =>
  DYCollectEventAction({
    events: [
      {
        name: 'Change Attribute',
        properties: { dyType: 'change-attr-v1', attributeType, attributeValue },
      },
    ],
  });

/** Holds the page's current product, and sends the requests that its changes call for. */
export function useCurrentProduct(
  params: ProductDetailParams,
  { onRecord }: { onRecord: () => void },
) {
  const { sku } = params;
  const dispatch = useAppDispatch();
  const { send } = useRequest(ProductDetailAPIAction);
  const page = `ProductDetail ${sku}`;
  const [current, setCurrent] = useState(() => notLoaded(keptChoice(page) || sku));

  // A link to the open product leads back from a member of its set, and leaves its picks alone.
  const [openedWith, setOpenedWith] = useState(params);
  if (openedWith !== params) {
    setOpenedWith(params);
    if (current.choice.sku !== sku) setCurrent(opened(current, sku));
  }

  // One that has gone is forgotten, so that the next reload leads to the product itself.
  const gone = current.problem === 'missing' ? '' : undefined;
  const chosen = isShown(current) ? productIdOf(current) : gone;
  useEffect(() => keepChoice(page, chosen), [page, chosen]);

  const settle = useEffectEvent(
    (request: DetailRequest, response: ProductDetailRecord | LoadProblem) => {
      setCurrent((now) => received(now, request, response));
      if (typeof response === 'string') return;
      void updateRecentlyViewedItems(response);
      onRecord();
    },
  );

  const { request } = current;
  useEffect(() => {
    if (!request) return;
    void send(request.payload).then((outcome) => {
      if (outcome.kind !== 'success') {
        return settle(request, isMissing(outcome) ? 'missing' : 'failed');
      }
      const { data, message } = outcome.result;
      if (!data?.sku) showSnackbar(message || AlertMessage.ServiceOff);
      settle(request, data?.sku ? data : 'failed');
    });
  }, [request, send]);

  const change = (fields: Partial<CurrentProduct>) => setCurrent((now) => ({ ...now, ...fields }));

  const controls = {
    /** Shows another product in this one's place, with the picks that its record marks. */
    open: (otherSku: string) => setCurrent((now) => opened(now, otherSku)),
    reload: () => setCurrent((now) => reloaded(now)),
    refresh: () => setCurrent((now) => reloaded(now, true)),
    pick: (rowId: string, value: ProductVariantValue) => {
      setCurrent((now) => picked(now, rowId, value));
      if (rowId !== SIZE_ROW) void dispatch(attributeChange(rowId, value.value));
    },
    setQuantity: (quantity: number) => change({ quantity }),
    setLacksSize: (lacksSize: boolean) => change({ lacksSize }),
    markNotified: (productId: string) =>
      setCurrent((now) => ({ ...now, notified: [...now.notified, productId] })),
  };

  useOnFocus(controls.reload);
  useOnWake(controls.reload);
  // The record tells where the customer lives.
  useOnSignOut(controls.reload);

  return { current, controls };
}
