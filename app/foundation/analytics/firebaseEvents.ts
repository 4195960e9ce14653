import { firebase } from '@/platform/firebase/firebase';

export interface AnalyticsItem {
  /** The shop area. The reports know the live channel under both spellings. */
  item_list_id: 'FPC' | 'LiveTV' | 'LiveTv' | 'ZA';
  item_id?: string;
  item_name?: string;
  quantity?: number;
  price?: number;
}

export interface CommerceEvent {
  currency?: 'USD';
  value?: number;
  items: AnalyticsItem[];
}

export interface PurchaseEvent extends CommerceEvent {
  affiliation: 'FastBuy' | 'FPC' | 'ZA';
  transaction_id?: string;
}

interface ScreenViewEvent {
  screen_name: string;
  screen_class: string;
  cx_id: string;
}

export interface CampaignDetails {
  utm_source?: string;
  utm_medium?: string;
  utm_campaign?: string;
}

const ITEM_NAME_LENGTH = 39;

/** A product's name as the view-item, add-to-cart and view-cart events carry it. */
export const shortItemName = (name: string | null | undefined) => name?.slice(0, ITEM_NAME_LENGTH);

const hasValue = (value: unknown) => value !== undefined && value !== null && !Number.isNaN(value);

/** The record without its fields that have no value, in its lists of records too. */
function filled(params: object): object {
  const fields = Object.entries(params).filter(([, value]) => hasValue(value));
  const inList = (entry: unknown) => (entry instanceof Object ? filled(entry) : entry);
  return Object.fromEntries(
    fields.map(([name, value]) => [name, Array.isArray(value) ? value.map(inList) : value]),
  );
}

const { analytics } = firebase;

export const logScreenViewEvent = (params: ScreenViewEvent) =>
  analytics.recordScreenView(filled(params));

export const logViewItemEvent = (params: CommerceEvent) => analytics.recordViewItem(filled(params));

export const logAddToCartEvent = (params: CommerceEvent) =>
  analytics.recordAddToCart(filled(params));

export const logViewCartEvent = (params: CommerceEvent) => analytics.recordViewCart(filled(params));

export const logBeginCheckoutEvent = (params: CommerceEvent) =>
  analytics.recordBeginCheckout(filled(params));

export const logPurchaseEvent = (params: PurchaseEvent) => analytics.recordPurchase(filled(params));

export const logCampaignDetailsEvent = (params: CampaignDetails) =>
  analytics.recordCampaignDetails(filled(params));

export const logCustomEvent = (name: string, params: object = {}) =>
  analytics.recordCustomEvent(name, filled(params));
