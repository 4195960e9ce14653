/*
 * Creates a PayPal order for an amount and answers with a token for the app and a link to the
 * shop's own approval page. The route is open to anyone and needs no API key.
 */
import type { PayPalOrderData, PayPalOrderRequest } from '@/foundation/records/checkout';
import { cents } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import { fieldsOf } from '../http/fields.ts';
import type { RouteResponse, Routes } from '../http/router.ts';
import { createPayPalOrder } from '../model/payPal.ts';
import { pageUrl } from '../model/urls.ts';

export const payPalRoutes: Routes = (shop, on) => {
  on.anyone(
    'POST /api/v1/placeorder/paypal/createOrder',
    ({ body }): RouteResponse<PayPalOrderData> => {
      const amount = fieldsOf<PayPalOrderRequest>(body).text('amount');
      // Signs, exponents and third decimals fail the pattern: "12.5" passes, "12.345" does not.
      // Zero fits the pattern in forms such as "0.00", so it is caught by its value.
      if (!/^\d+(\.\d{1,2})?$/.test(amount) || Number(amount) === 0) {
        refuse('PayPal cannot charge this amount.');
      }
      const { token, authToken } = createPayPalOrder(shop, cents(Number(amount)));
      const href = pageUrl(shop, `/paypal/approve?token=${token}`);
      return { data: { authToken, links: [{ rel: 'approve', href }] } };
    },
    { withoutApiKey: true },
  );
};
