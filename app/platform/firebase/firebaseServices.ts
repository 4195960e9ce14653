import { noting } from '@/platform/journal';

export type EventParams = object;

export interface Analytics {
  recordScreenView(params: EventParams): void;
  recordViewItem(params: EventParams): void;
  recordAddToCart(params: EventParams): void;
  recordViewCart(params: EventParams): void;
  recordBeginCheckout(params: EventParams): void;
  recordPurchase(params: EventParams): void;
  recordCampaignDetails(params: EventParams): void;
  recordCustomEvent(name: string, params: EventParams): void;
}

/** Keeps one current screen trace and one current network trace. */
export interface Performance {
  startTrace(name: string): void;
  stopTrace(): void;
  startManualNetworkTrace(url: string, method: string): void;
  stopManualNetworkTrace(statusCode: number): void;
}

export interface FirebaseServices {
  analytics: Analytics;
  performance: Performance;
  fetchFlag(name: string): Promise<boolean>;
}

declare global {
  /** The remote configuration of a build without Firebase. */
  var marvixRemoteFlags: Record<string, boolean> | undefined;
}

export const developmentFirebase: FirebaseServices = {
  analytics: noting('analytics', [
    'recordScreenView',
    'recordViewItem',
    'recordAddToCart',
    'recordViewCart',
    'recordBeginCheckout',
    'recordPurchase',
    'recordCampaignDetails',
    'recordCustomEvent',
  ]),
  performance: noting('performance', [
    'startTrace',
    'stopTrace',
    'startManualNetworkTrace',
    'stopManualNetworkTrace',
  ]),
  fetchFlag: async (name) => globalThis.marvixRemoteFlags?.[name] ?? false,
};
