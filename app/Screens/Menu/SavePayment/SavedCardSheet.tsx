import { Picture } from '@/components/media/Picture';
import { AddedCardSheet } from '@/features/paymentCards/AddedCardSheet';
import { EditCardSheet } from '@/features/paymentCards/EditCardSheet';
import type { SavedCards } from '@/features/paymentCards/useSavedCards';
import type { SavedCard } from '@/foundation/records/wallet';

interface SavedCardSheetProps {
  wallet: SavedCards;
  /** The card to edit; without it the sheet adds one. */
  card: SavedCard | undefined;
  onClose: () => void;
}

export function SavedCardSheet({ wallet, card, onClose }: SavedCardSheetProps) {
  if (!card) return <AddedCardSheet onSave={wallet.add} onClose={onClose} />;
  return (
    <EditCardSheet
      card={card}
      badge={card.img ? <Picture uri={card.img} width={46} height={26} fit="contain" /> : undefined}
      onSave={wallet.edit}
      onClose={onClose}
    />
  );
}
