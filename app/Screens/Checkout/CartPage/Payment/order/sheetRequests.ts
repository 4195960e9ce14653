/* What the Apple Pay and Google Pay sheets are asked for. */
import { AppConfiguration } from '@/foundation/configuration';
import { plainAmount } from '@/foundation/money';
import type { OrderSummary } from '@/foundation/records/cart';
import type { ApplePayRequest, GooglePayRequest } from '@/platform/payments/sheetRecords';

type Summary = Partial<OrderSummary> | undefined;

export const applePayRequest = (summary: Summary): ApplePayRequest => ({
  id: 'MARVIX',
  merchantIdentifier: AppConfiguration.applePayMerchantId,
  supportedNetworks: ['Visa', 'Mastercard', 'Amex', 'Discover'],
  onlyThreeDSecure: true,
  requestBilling: false,
  displayItems: [
    { label: 'S&H', value: plainAmount(summary?.deliveryCost?.formattedValue) },
    { label: 'Tax', value: plainAmount(summary?.totalTax) },
    { label: 'Discount', value: plainAmount(summary?.totalDiscounts) },
  ].filter(({ value }) => value !== ''),
  total: { label: 'MARVIX', value: plainAmount(summary?.totalPrice) },
});

export const ANY_CARD = { allowedAuthMethods: ['PAN_ONLY', 'CRYPTOGRAM_3DS'] };
export const GATEWAY = { gateway: 'vantiv', gatewayMerchantId: AppConfiguration.gpMerchantId };

export const googlePayRequest = (summary: Summary): GooglePayRequest => ({
  apiVersion: 2,
  apiVersionMinor: 0,
  allowedPaymentMethods: [
    {
      type: 'CARD',
      parameters: {
        ...ANY_CARD,
        allowCreditCards: true,
        allowedCardNetworks: ['AMEX', 'DISCOVER', 'MASTERCARD', 'VISA'],
        allowPrepaidCards: true,
        assuranceDetailsRequired: false,
        billingAddressRequired: true,
        billingAddressParameters: { format: 'FULL', phoneNumberRequired: false },
      },
      tokenizationSpecification: {
        type: 'PAYMENT_GATEWAY',
        parameters: {
          ...GATEWAY,
          'vantiv:merchantPayPageId': AppConfiguration.gpMerchantIdPayPageId,
          'vantiv:merchantOrderId': AppConfiguration.gpMerchantOrderId,
          'vantiv:merchantTransactionId': AppConfiguration.gpMerchantTransactionId,
          'vantiv:merchantReportGroup': AppConfiguration.gpMerchantReportGroup,
        },
      },
    },
  ],
  merchantInfo: { merchantId: AppConfiguration.gpMerchantId, merchantName: 'Marvix' },
  transactionInfo: {
    totalPriceStatus: 'FINAL',
    totalPriceLabel: 'Total',
    totalPrice: plainAmount(summary?.totalPrice),
    currencyCode: 'USD',
    countryCode: 'US',
    checkoutOption: 'COMPLETE_IMMEDIATE_PURCHASE',
  },
});
