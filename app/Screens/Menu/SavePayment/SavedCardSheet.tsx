import { Picture } from '@/components/media/Picture';
import { isValidExpiry, type CardEntry } from '@/features/paymentCards/cardRules';
import { EditCardSheet } from '@/features/paymentCards/EditCardSheet';
import { NewCardSheet } from '@/features/paymentCards/NewCardSheet';
import type { SavedCards } from '@/features/paymentCards/useSavedCards';
import type { SavedCard } from '@/foundation/records/wallet';
import { showAlert } from '@/platform/alert';

interface SavedCardSheetProps {
  wallet: SavedCards;
  /** The card to edit; without it the sheet adds one. */
  card: SavedCard | undefined;
  onClose: () => void;
}

export function SavedCardSheet({ wallet, card, onClose }: SavedCardSheetProps) {
  function add(entry: CardEntry, showMissing: () => boolean) {
    const isIncomplete = showMissing();
    if (!isValidExpiry(entry)) return showAlert('Error', 'Please enter valid expiry date');
    if (isIncomplete) return;
    onClose();
    wallet.add(entry);
  }

  if (!card) return <NewCardSheet onDone={add} onClose={onClose} />;
  return (
    <EditCardSheet
      card={card}
      badge={card.img ? <Picture uri={card.img} width={46} height={26} fit="contain" /> : undefined}
      onSave={wallet.edit}
      onClose={onClose}
    />
  );
}
