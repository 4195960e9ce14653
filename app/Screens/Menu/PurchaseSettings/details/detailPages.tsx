import { AUTO_PAY, FAST_BUY } from '../purchaseFeatures';
import { AddressDetailsPage } from './AddressDetailsPage';
import { PaymentMethodPage } from './PaymentMethodPage';
import { ShippingDetailsPage } from './ShippingDetailsPage';

export const FastBuyShippingDetailsPage = () => <ShippingDetailsPage feature={FAST_BUY} />;
export const FastBuyBillingDetailsPage = () => (
  <AddressDetailsPage feature={FAST_BUY} type="Billing" />
);
export const FastBuyPaymentMethodPage = () => <PaymentMethodPage feature={FAST_BUY} />;

export const AutoPayShippingDetailsPage = () => <ShippingDetailsPage feature={AUTO_PAY} />;
export const AutoPayBillingDetailsPage = () => (
  <AddressDetailsPage feature={AUTO_PAY} type="Billing" />
);
export const AutoPayPaymentMethodPage = () => <PaymentMethodPage feature={AUTO_PAY} />;
