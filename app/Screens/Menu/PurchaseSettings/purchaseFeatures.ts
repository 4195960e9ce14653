/* What differs between the pages of Fast Buy and those of Auto Pay. */
import type { IconName } from '@/components/basics/iconPaths';
import type { RouteName } from '@/foundation/navigation/routes';
import type { CampaignTexts } from '@/foundation/records/personalisation';

export type PurchaseFeature = typeof FAST_BUY | typeof AUTO_PAY;

interface Differences {
  name: string;
  icon: IconName;
  /** The campaign's texts for the card that shows while the feature is off. */
  textKeys: Record<'title' | 'message', keyof CampaignTexts>;
  routes: Record<'settings' | 'shipping' | 'billing' | 'payment', RouteName>;
  help: Record<'shippingAddress' | 'shippingMethod' | 'billingAddress', string>;
  /** The header of a detail page requests fresh home resources at every focus. */
  isHomeApi: boolean;
}

const shippingAddressHelp = (action: string, name: string) =>
  `Your default shipping address is the address your purchase will be sent to when you ${action} ${name} on a product. If you update your default shipping address elsewhere on your account, it will updated on your ${name} settings as well.`;

const billingAddressHelp = (name: string) =>
  `Your default billing address is the address which your default payment method is billed to. Your default billing address must match your default payment, otherwise your payment will be rejected. If you update your default billing address elsewhere on your account, it will updated on your ${name} settings as well.`;

export const FAST_BUY = {
  name: 'Fast Buy',
  icon: 'bolt',
  textKeys: { title: 'txtFastBuyDisableTitle', message: 'txtFastBuyDisableMessage' },
  routes: {
    settings: 'FastBuy',
    shipping: 'FastBuyShippingDetailsPage',
    billing: 'FastBuyBillingDetailsPage',
    payment: 'FastBuyPaymentMethodPage',
  },
  help: {
    shippingAddress: shippingAddressHelp('click', 'Fast Buy'),
    shippingMethod:
      'When you order an item using Fast Buy, your order will be automatically created and shipped using the default shipping method you select. If you want to know more about our shipping methods, see our Shipping Policies guide.',
    billingAddress: billingAddressHelp('Fast Buy'),
  },
  isHomeApi: false,
} as const satisfies Differences;

export const AUTO_PAY = {
  name: 'Auto Pay',
  icon: 'gavel',
  textKeys: { title: 'txtAutoPayDisableTitle', message: 'txtAutoPayDisableMessage' },
  routes: {
    settings: 'ZAAuctionAutoPay',
    shipping: 'AutoPayShippingDetailsPage',
    billing: 'AutoPayBillingDetailsPage',
    payment: 'AutoPayPaymentMethodPage',
  },
  help: {
    shippingAddress: shippingAddressHelp('bid', 'AutoPay'),
    shippingMethod:
      'When you order an item using AutoPay, your order will be automatically created and shipped using the default shipping method you select. If you want to learn more about our shipping methods, see our Shipping Policies page.',
    billingAddress: billingAddressHelp('AutoPay'),
  },
  isHomeApi: true,
} as const satisfies Differences;
