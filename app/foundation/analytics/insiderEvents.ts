import { type CartChange, engagement, type PurchasedItem } from '@/platform/engagement';
import type { ReportedOrder } from './reportedOrder';

interface PurchasedLine {
  quantity?: number | null;
  totalPrice?: { value?: number | string | null } | null;
  product?: { sku?: string | null } | null;
}

export const setISUserID = (id: string) => engagement?.setUserID(id);

export const setISUserAttribute = (value: string, name: string) =>
  engagement?.setUserAttribute(value, name);

export const trackISAction = (name: string) => engagement?.trackAction(name);

export const addToCart = (...change: CartChange) => engagement?.addToCart(...change);

export const removeFromCart = (...change: CartChange) => engagement?.removeFromCart(...change);

export const viewCategory = (link: string, eventName: string) =>
  engagement?.viewCategory(link, eventName);

export const viewItem = (sku: string, name?: string | null) => engagement?.viewItem(sku, name);

export const favorite = (productCode: string) => engagement?.favorite(productCode);

function purchasedItem({ totalPrice, quantity, product }: PurchasedLine): PurchasedItem {
  return {
    ...(totalPrice?.value != null && { price: totalPrice.value }),
    ...(quantity != null && { quantity }),
    ...(product?.sku != null && { sku: product.sku }),
  };
}

/** Reports the lines of an ordered cart. A Fast Buy order has none, and is not reported. */
export function purchase(
  cart: { products?: PurchasedLine[] | null } | null | undefined,
  order: ReportedOrder,
) {
  if (!cart?.products?.length) return;
  const items = cart.products.map(purchasedItem);
  engagement?.purchase(items, order.orderSummary?.totalPrice, order.orderNumber);
}
