/* Apple Pay and Google Pay, as the payments package's native module answers. */
import type { Device } from './device.ts';
import { standIn } from './standIn.ts';

const cancelled = {
  ios: { code: 'payment_error', message: 'Payment process canceled by user.' },
  android: {
    code: 'E_CANCELLED_BY_USER',
    message: 'User closed AndroidPay without completing the payment',
  },
};

const receipt = {
  ios: {
    token: {
      transactionIdentifier: 'transaction',
      paymentData: JSON.stringify({ data: 'd', header: {}, signature: 's', version: 'EC_v1' }),
      paymentMethod: {
        displayName: 'Visa 1111',
        network: 'Visa',
        type: 'PKPaymentMethodTypeCredit',
      },
    },
    shippingContact: { emailAddress: 'ada@example.com' },
  },
  android: {
    apiVersion: 2,
    apiVersionMinor: 0,
    paymentMethodData: {
      type: 'CARD',
      description: 'Visa 1111',
      info: { cardNetwork: 'VISA', cardDetails: '1111' },
      tokenizationData: { type: 'PAYMENT_GATEWAY', token: 'gateway-token' },
    },
  },
};

export const createPayments = ({ system, shopper, note }: Device) =>
  standIn({
    canMakePayments: async (request: string) => Boolean(JSON.parse(request)),
    async show() {
      if ((await shopper.ask('payment')) === 'cancel')
        throw Object.assign(new Error(), cancelled[system]);
      return JSON.stringify(receipt[system]);
    },
    complete: async (outcome: string) => note('payment complete', outcome),
  });
