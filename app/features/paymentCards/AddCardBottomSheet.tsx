import { showPlainToast } from '@/foundation/messages/messages';
import type { SavedCard } from '@/foundation/records/wallet';
import { cardProblem, type CardEntry } from './cardRules';
import { EditCardSheet } from './EditCardSheet';
import { NewCardSheet } from './NewCardSheet';
import type { SavedCards } from './useSavedCards';

const NAME_LABEL = 'Name or Card';

interface AddCardBottomSheetProps {
  wallet: Pick<SavedCards, 'add' | 'edit'>;
  openAddCardSheet: boolean;
  /** The card to edit; without it the sheet adds one. */
  selectedCard?: SavedCard;
  onCloseBottomSheet: () => void;
}

/** The card sheet of the Fast Buy and Auto Pay settings, which shows one problem at a time. */
export function AddCardBottomSheet({
  wallet,
  openAddCardSheet,
  selectedCard,
  onCloseBottomSheet,
}: AddCardBottomSheetProps) {
  function add(card: CardEntry) {
    const problem = cardProblem(card);
    if (problem) return showPlainToast(problem);
    onCloseBottomSheet();
    wallet.add(card);
  }

  if (!openAddCardSheet) return null;
  return selectedCard ? (
    <EditCardSheet
      card={selectedCard}
      nameLabel={NAME_LABEL}
      nameEditable
      onSave={wallet.edit}
      onClose={onCloseBottomSheet}
    />
  ) : (
    <NewCardSheet
      nameLabel={NAME_LABEL}
      numberPlaceholder="Card Number 1223"
      grouped={false}
      onDone={add}
      onClose={onCloseBottomSheet}
    />
  );
}
