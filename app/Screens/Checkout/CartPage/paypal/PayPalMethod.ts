import { AppConfiguration } from '@/foundation/configuration';
import { pathSegment } from '@/foundation/queries';
import type { PayPalOrderData } from '@/foundation/records/checkout';
import type { ApiResponse } from '@/foundation/records/common';
import { APIPaths } from '@/services/http/APIPaths';
import { httpClient, type RequestHeaders } from '@/services/http/httpClient';

export type PayPalOrderResponse = Partial<ApiResponse<Partial<PayPalOrderData> | null>>;

// The back end takes this call without API key and session.
const client = httpClient(AppConfiguration.baseURL, { 'Content-Type': 'application/json' });

const sandbox = httpClient(AppConfiguration.payPalSandboxURL, {
  'Content-Type': 'application/json',
});

/** Resolves with the body of a 2xx response. */
async function postToSandbox<Body>(path: string, body: unknown, headers: RequestHeaders) {
  const { response } = await sandbox({ verb: 'POST', path, body, headers });
  return response?.data as Partial<Body> | undefined;
}

const bearer = (token: string) => ({ Authorization: `Bearer ${token}` });

export const PayPalMethod = {
  /** Resolves with the body whatever the HTTP status, and with `undefined` when there is none. */
  async createOrderMW(amount = '') {
    const path = APIPaths.PAYPAL_CREATE_ORDER;
    const { response, failure } = await client({ verb: 'POST', path, body: { amount } });
    return (response ?? failure.response)?.data as PayPalOrderResponse | undefined;
  },

  // The rest serves the demo page, which calls PayPal's sandbox without the back end.

  /** Sends nothing unless the sandbox's URL, client id and secret are set. */
  async generateToken() {
    const { payPalSandboxClientId: id, payPalSandboxSecret: secret } = AppConfiguration;
    if (!AppConfiguration.payPalSandboxURL || !id || !secret) return undefined;
    const body = await postToSandbox<{ access_token: string }>(
      '/v1/oauth2/token',
      'grant_type=client_credentials',
      {
        'Content-Type': 'application/x-www-form-urlencoded',
        Authorization: `Basic ${btoa(`${id}:${secret}`)}`,
      },
    );
    return body?.access_token;
  },

  createOrder(token: string) {
    const order = {
      intent: 'AUTHORIZE',
      purchase_units: [{ amount: { currency_code: 'USD', value: '200.00' } }],
      application_context: {
        return_url: AppConfiguration.payPalReturnURL,
        cancel_url: AppConfiguration.payPalCancelURL,
      },
    };
    return postToSandbox<PayPalOrderData>('/v2/checkout/orders', order, bearer(token));
  },

  /** Resolves with whether the order was authorised. */
  async capturePayment(orderId: string, token: string) {
    const path = `/v2/checkout/orders/${pathSegment(orderId)}/authorize`;
    const body = await postToSandbox<{ status: string }>(path, {}, bearer(token));
    return body?.status === 'COMPLETED';
  },
};
