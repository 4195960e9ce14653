import type { SavedCard } from '@/foundation/records/wallet';
import { AddedCardSheet } from './AddedCardSheet';
import { EditCardSheet } from './EditCardSheet';
import type { SavedCards } from './useSavedCards';

interface AddCardBottomSheetProps {
  wallet: Pick<SavedCards, 'add' | 'edit'>;
  openAddCardSheet: boolean;
  /** The card to edit; without it the sheet adds one. */
  selectedCard?: SavedCard;
  onCloseBottomSheet: () => void;
}

/** The card sheet of the Fast Buy and Auto Pay settings. */
export function AddCardBottomSheet({
  wallet,
  openAddCardSheet,
  selectedCard,
  onCloseBottomSheet,
}: AddCardBottomSheetProps) {
  if (!openAddCardSheet) return null;
  return selectedCard ? (
    <EditCardSheet
      card={selectedCard}
      nameEditable
      onSave={wallet.edit}
      onClose={onCloseBottomSheet}
    />
  ) : (
    <AddedCardSheet onSave={wallet.add} onClose={onCloseBottomSheet} />
  );
}
