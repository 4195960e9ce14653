import { noting } from './journal';
import { vendorSdk } from './vendorSdk';

type Absent = null | undefined;

export type CartChange = [
  productId: string | Absent,
  name: string | Absent,
  price: number,
  quantity: number,
  imageUrl?: string | Absent,
];

export interface PurchasedItem {
  price?: number | string;
  quantity?: number;
  sku?: string;
}

interface Engagement {
  setUserID(id: string): void;
  setUserAttribute(value: string, name: string): void;
  trackAction(name: string): void;
  addToCart(...change: CartChange): void;
  removeFromCart(...change: CartChange): void;
  viewCategory(link: string, eventName: string): void;
  viewItem(sku: string, name?: string | Absent): void;
  favorite(productCode: string): void;
  purchase(
    items: PurchasedItem[],
    total: number | string | Absent,
    orderNumber: string | Absent,
  ): void;
}

/** Insider. */
export const engagement = vendorSdk<Engagement>(
  'MarvixEngagement',
  noting('engagement', [
    'setUserID',
    'setUserAttribute',
    'trackAction',
    'addToCart',
    'removeFromCart',
    'viewCategory',
    'viewItem',
    'favorite',
    'purchase',
  ]),
);
