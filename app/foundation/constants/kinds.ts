/** `fpc` is the fixed-price cart. */
export const AppCartTypes = {
  fpc: 'fpc',
  auction: 'auction',
} as const;

export const AppAddressTypes = {
  billingAddress: 'billingAddress',
  shippingAddress: 'shippingAddress',
} as const;

export const AppPaymentMethods = {
  payPal: 'payPal',
  applePay: 'applePay',
  googlePay: 'googlePay',
  creditCard: 'creditCard',
} as const;

/** The `authProvider` of a social sign-in. */
export const AppSocialProviderConstant = {
  facebook: 'Facebook',
  google: 'Google',
  apple: 'Apple',
} as const;

export type CartType = (typeof AppCartTypes)[keyof typeof AppCartTypes];
export type AddressType = (typeof AppAddressTypes)[keyof typeof AppAddressTypes];
export type PaymentMethod = (typeof AppPaymentMethods)[keyof typeof AppPaymentMethods];
