/* Apple Pay and Google Pay. Neither call rejects: a failure is one of its outcomes. */
import {
  IosPKMerchantCapability,
  PaymentComplete,
  PaymentMethodNameEnum,
  PaymentRequest,
  SupportedNetworkEnum,
} from '@rnw-community/react-native-payments';
import { Platform, TurboModuleRegistry, type TurboModule } from 'react-native';
import { AppConfiguration } from '@/foundation/configuration';
import type {
  ApplePayOutcome,
  ApplePayRequest,
  GooglePayOutcome,
  GooglePayRequest,
  SheetFailure,
  SheetItem,
  Wallet,
} from './sheetRecords';

interface NativePayments extends TurboModule {
  canMakePayments(request: string): Promise<boolean>;
  show(request: string, details: object): Promise<string>;
}

export const offeredWallets = (): Wallet[] => [Platform.OS === 'ios' ? 'applePay' : 'googlePay'];

const paymentItem = ({ label, value }: SheetItem) => ({
  label,
  amount: { currency: 'USD', value },
});

/** iOS names a dismissal in the message, Android in the code. */
function failureOf(error: unknown): SheetFailure {
  const { code, message } = Object(error);
  const wasDismissed = code === 'E_CANCELLED_BY_USER' || /canceled by user/.test(message);
  return wasDismissed ? 'cancelled' : 'failed';
}

function applePayRequest({ id, displayItems, total, ...request }: ApplePayRequest) {
  const data = {
    merchantIdentifier: request.merchantIdentifier,
    merchantCapabilities: request.onlyThreeDSecure
      ? [IosPKMerchantCapability.PKMerchantCapability3DS]
      : undefined,
    supportedNetworks: request.supportedNetworks.map((name) => SupportedNetworkEnum[name]),
    countryCode: 'US',
    currencyCode: 'USD',
    requestBillingAddress: request.requestBilling,
    requestPayerEmail: true,
    requestShipping: true,
  };
  return new PaymentRequest([{ supportedMethods: PaymentMethodNameEnum.ApplePay, data }], {
    id,
    displayItems: displayItems.map(paymentItem),
    total: paymentItem(total),
  });
}

export async function showApplePay(request: ApplePayRequest): Promise<ApplePayOutcome> {
  if (Platform.OS !== 'ios') return { failure: 'unavailable' };
  try {
    const sheet = applePayRequest(request);
    if (!(await sheet.canMakePayment().catch(() => false))) return { failure: 'unavailable' };
    const response = await sheet.show();
    const { data, header, signature, version } = response.details.applePayToken.paymentData;
    return {
      token: { data, header, signature, version },
      // Not awaited: a sheet that has timed out meanwhile may never respond.
      complete: (wasPaid) =>
        void response
          .complete(wasPaid ? PaymentComplete.SUCCESS : PaymentComplete.FAIL)
          .catch(() => {}),
    };
  } catch (error) {
    return { failure: failureOf(error) };
  }
}

/**
 * Calls the package's native module directly. Its `PaymentRequest` drops `merchantId` and
 * `checkoutOption`, and throws on a token that is not Google's signed JSON.
 */
export async function showGooglePay(request: GooglePayRequest): Promise<GooglePayOutcome> {
  const native = Platform.OS === 'android' && TurboModuleRegistry.get<NativePayments>('Payments');
  const json = JSON.stringify(request);
  if (!native || !(await native.canMakePayments(json).catch(() => false))) {
    return { failure: 'unavailable' };
  }
  try {
    const response = await native.show(json, { environment: AppConfiguration.gpEnvironment });
    const token: unknown = JSON.parse(response)?.paymentMethodData?.tokenizationData?.token;
    return token && typeof token === 'string' ? { token } : { failure: 'failed' };
  } catch (error) {
    return { failure: failureOf(error) };
  }
}
