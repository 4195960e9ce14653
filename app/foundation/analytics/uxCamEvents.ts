import { sessionRecording } from '@/platform/sessionRecording/sessionRecording';
import type { ReportedOrder } from './reportedOrder';

export const uxCamTagScreen = (routeName: string) => sessionRecording.tagScreenName(routeName);

export const uxCamLogEvent = (name: string, params: object) =>
  sessionRecording.logEvent(name, params);

export const uxCamViewCategory = (category_name: string) =>
  uxCamLogEvent('view_category', { category_name });

export const uxCamViewItem = (product_name: string) =>
  uxCamLogEvent('view_product', { product_name });

export const uxCamAddToCart = (product_name: string, quantity: number) =>
  uxCamLogEvent('add_to_cart', { product_name, quantity });

export const uxCamRemoveFromCart = (product_name: string | undefined, quantity: number) =>
  uxCamLogEvent('remove_from_cart', { product_name, quantity });

export const uxCamFavorite = (product_name: string) =>
  uxCamLogEvent('add_to_wishlist', { product_name });

export const uxCamPurchase = (order: ReportedOrder) =>
  uxCamLogEvent('purchase_complete', {
    order_ID: order.orderNumber,
    total_price: order.orderSummary?.totalPrice,
  });
