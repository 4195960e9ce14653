import type { SavedCard } from '@/foundation/records/wallet';
import { EditCardSheet } from './EditCardSheet';
import { NewCardSheet } from './NewCardSheet';
import type { SavedCards } from './useSavedCards';

interface AddCardBottomSheetProps {
  wallet: Pick<SavedCards, 'cards' | 'add' | 'edit'>;
  openAddCardSheet: boolean;
  /** The card to edit; without it the sheet adds one. */
  selectedCard?: SavedCard;
  /** Whether an edit can also change the name on the card. */
  nameEditable?: boolean;
  onCloseBottomSheet: () => void;
}

/** Adds a card to the account, or changes one. */
export function AddCardBottomSheet({
  wallet,
  openAddCardSheet,
  selectedCard,
  nameEditable,
  onCloseBottomSheet,
}: AddCardBottomSheetProps) {
  if (!openAddCardSheet) return null;
  const listed = wallet.cards?.find(({ cardId }) => cardId === selectedCard?.cardId);
  return selectedCard ? (
    <EditCardSheet
      card={listed ?? selectedCard}
      nameEditable={nameEditable}
      onSave={wallet.edit}
      onClose={onCloseBottomSheet}
    />
  ) : (
    <NewCardSheet onSave={wallet.add} onClose={onCloseBottomSheet} />
  );
}
