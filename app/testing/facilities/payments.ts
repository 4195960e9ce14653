/* The native module behind both payment sheets, responding as a test has told it to. */
import { Platform } from 'react-native';
import { note } from '@/platform/journal';

type SheetAnswer = 'pay' | 'cancel' | 'fail' | 'unavailable' | 'payWithoutToken';

export const APPLE_PAY_TOKEN = { data: 'd', header: { id: 'h' }, signature: 's', version: 'v' };
export const GOOGLE_PAY_TOKEN = 'gateway-token';

let answer: SheetAnswer = 'cancel';

/** Unless told, the shopper cancels. */
export function answerPaymentSheet(next: SheetAnswer) {
  answer = next;
}

const dismissal = () =>
  Platform.OS === 'ios'
    ? new Error('Payment process canceled by user.')
    : Object.assign(new Error('User closed AndroidPay'), { code: 'E_CANCELLED_BY_USER' });

export const nativePayments = {
  canMakePayments: async () => answer !== 'unavailable',
  complete: async (result: string) => note('payments', 'complete', result),

  async show(request: string, details: object) {
    note('payments', 'show', JSON.parse(request), details);
    if (answer === 'cancel') throw dismissal();
    if (answer === 'fail') throw new Error('The sheet failed.');
    const token = answer === 'pay' ? GOOGLE_PAY_TOKEN : undefined;
    return JSON.stringify(
      Platform.OS === 'ios'
        ? { token: { paymentData: JSON.stringify(APPLE_PAY_TOKEN) } }
        : { paymentMethodData: { tokenizationData: { token } } },
    );
  },
};
