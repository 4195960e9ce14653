import { ProductDetailBMSMAPIAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { withRecords, type FastBuyItem } from './fastBuyRules';

/** Loads an item's records again. Resolves with the figures of this moment, if they can be had. */
export function useItemRecords() {
  const dispatch = useAppDispatch();

  async function recordOf(productID: string) {
    const outcome = await dispatch(ProductDetailBMSMAPIAction({ productID }));
    return outcome.kind === 'success' && outcome.result.data?.sku ? [outcome.result.data] : [];
  }

  return async (item: FastBuyItem) => {
    const ids = [item.order.productId].flat();
    const records = (await Promise.all(ids.map((id) => recordOf(String(id))))).flat();
    return records.length === ids.length ? withRecords(item, records) : undefined;
  };
}
