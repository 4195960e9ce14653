import { BrandIcon } from '@/features/paymentCards/BrandIcon';
import { brandOfCode } from '@/features/paymentCards/cardRules';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { joinPresent } from '@/foundation/text';
import type { CheckoutCard } from '../checkoutState';
import { cardFactsOf } from './cardFacts';
import { PaymentRows } from './PaymentRows';
import type { ExpiryOfCard } from './useExpiryDates';

interface SavedPaymentMethodsProps {
  cards: CheckoutCard[];
  selectedCard: CheckoutCard | undefined;
  expiryOfCard: ExpiryOfCard;
  /** The id of the card that is being made the default. */
  changing: string | undefined;
  disabled: boolean;
  onPressSelectCard: (card: CheckoutCard) => void;
}

/** A customer's saved cards, or the card that a guest has given. */
export function SavedPaymentMethodsWidget(props: SavedPaymentMethodsProps) {
  const texts = useLocalization().localize.paymentOrder;
  const rows = props.cards.map((card, index) => {
    const { number, name, brand, id } = cardFactsOf(card);
    const expiry = props.expiryOfCard(card);
    return {
      key: id ?? `${index}`,
      label: number,
      detail: joinPresent([name, !expiry?.hasPassed ? expiry?.text : ''], ' · '),
      warning: expiry?.hasPassed ? expiry.text : undefined,
      mark: <BrandIcon brand={brandOfCode(brand)} />,
      checked: card === props.selectedCard,
      busy: id !== undefined && id === props.changing,
      onPress: () => props.onPressSelectCard(card),
    };
  });
  const isCustomer = props.cards.some((card) => 'amsCardID' in card);
  return (
    <PaymentRows
      title={texts.savedPaymentMethods}
      note={
        isCustomer
          ? 'A card that you choose or add becomes your default card, also for Fast Buy and Auto Pay.'
          : undefined
      }
      rows={rows}
      disabled={props.disabled}
    />
  );
}
