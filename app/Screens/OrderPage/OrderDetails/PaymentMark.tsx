import { BrandIcon } from '@/features/paymentCards/BrandIcon';
import { PayPalMark } from '@/features/paymentCards/PayPalMark';
import { WalletMark } from '@/features/paymentCards/WalletMark';
import { asText } from '@/foundation/text';

/** Nothing for a type that has no mark. */
export function PaymentMark({ type }: { type: string | undefined }) {
  const name = asText(type).toLowerCase();
  switch (name) {
    case 'visa':
    case 'mastercard':
    case 'discover':
      return <BrandIcon brand={name} />;
    case 'amex':
      return <BrandIcon brand="american-express" />;
    case 'paypal':
      return <PayPalMark />;
    case 'googlepay':
      return <WalletMark provider="Google" />;
    case 'applepay':
      return <WalletMark provider="Apple" />;
    default:
      return null;
  }
}
