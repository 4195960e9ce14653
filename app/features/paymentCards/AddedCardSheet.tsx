import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useSubmission } from '@/features/savedEntries/useSubmission';
import type { CardEntry } from './cardRules';
import { NewCardSheet, type NewCardSheetProps } from './NewCardSheet';

interface AddedCardSheetProps extends Omit<NewCardSheetProps, 'busy' | 'problem' | 'onDone'> {
  onSave: (card: CardEntry) => Promise<SaveResult>;
}

/** Adds a card to the account, and closes once it is saved. */
export function AddedCardSheet({ onSave, ...sheet }: AddedCardSheetProps) {
  const { submission, submit } = useSubmission(onSave, sheet.onClose);
  return <NewCardSheet {...sheet} {...submission} onDone={submit} />;
}
