import { SavedEntrySkeleton } from '@/components/choices/SavedEntryCard';
import { List } from '@/components/content/List';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import type { SavedCard } from '@/foundation/records/wallet';
import { expiryOf } from './cardRules';
import { PaymentCard, type PaymentCardProps } from './PaymentCard';
import type { SavedCards } from './useSavedCards';

interface PaymentCardListProps {
  wallet: SavedCards;
  onEdit: (card: SavedCard) => void;
  /** In place of making the card the default. */
  onChoose?: (card: SavedCard) => void;
  textsFor?: (card: SavedCard) => Pick<PaymentCardProps, 'title' | 'editTitle' | 'removeTitle'>;
}

/** The saved cards, or a skeleton until they have come. */
export function PaymentCardList({ wallet, onEdit, onChoose, textsFor }: PaymentCardListProps) {
  useSpokenChanges(wallet.cards && `Saved cards: ${wallet.cards.length}`);

  if (!wallet.cards) return <SavedEntrySkeleton />;
  return (
    <List>
      {wallet.cards.map((card, index) => (
        <PaymentCard
          key={card.cardId ?? index}
          {...textsFor?.(card)}
          cardType={card.cardTypeCode}
          cardNumber={card.cardNumber}
          expiry={expiryOf(card)}
          isDefault={card.isDefault}
          busy={wallet.busy && wallet.changing === card.cardId}
          disabled={wallet.busy}
          place={index}
          onPressRadioButton={() => (onChoose ?? wallet.makeDefault)(card)}
          onPressEditButton={() => {
            onEdit(card);
            // Another device may have changed it, and the form would change it back.
            wallet.reload();
          }}
          onPressRemoveButton={() => wallet.remove(card)}
        />
      ))}
    </List>
  );
}
