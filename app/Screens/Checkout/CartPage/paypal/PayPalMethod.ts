import { AppConfiguration } from '@/foundation/configuration';
import type { PayPalOrderData } from '@/foundation/records/checkout';
import type { ApiResponse } from '@/foundation/records/common';
import { httpClient } from '@/services/http/httpClient';

export type PayPalOrderResponse = Partial<ApiResponse<Partial<PayPalOrderData> | null>>;

// The back end takes this call without API key and session.
const client = httpClient(AppConfiguration.baseURL, { 'Content-Type': 'application/json' });

export const PayPalMethod = {
  /** Resolves with the body whatever the HTTP status, and with `undefined` when there is none. */
  async createOrderMW(amount = '') {
    const path = '/api/v1/placeorder/paypal/createOrder';
    const { response, failure } = await client({ verb: 'POST', path, body: { amount } });
    return (response ?? failure.response)?.data as PayPalOrderResponse | undefined;
  },
};
