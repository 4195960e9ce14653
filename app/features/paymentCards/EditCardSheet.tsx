import { useForm } from '@/components/fields/useForm';
import { Picture } from '@/components/media/Picture';
import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useSubmission } from '@/features/savedEntries/useSubmission';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { SavedCard, CardEditRequest } from '@/foundation/records/wallet';
import { asText } from '@/foundation/text';
import { BrandIcon } from './BrandIcon';
import { brandOfCode, cardEditRequest, expiryFields, nameRequired } from './cardRules';
import { CardSheet, type CardField } from './CardSheet';

interface EditCardSheetProps {
  card: SavedCard;
  nameEditable?: boolean;
  /** The change has passed its checks. The sheet closes once it is saved. */
  onSave: (request: CardEditRequest) => Promise<SaveResult>;
  onClose: () => void;
}

/** Changes a saved card's expiry date. Mount it for one opening. */
export function EditCardSheet({ card, nameEditable = false, onSave, onClose }: EditCardSheetProps) {
  const { savedPayment } = useLocalization().localize;
  const { submission, submit } = useSubmission(onSave, onClose);
  const form = useForm<CardField>(
    {
      cardName: {
        label: 'Name on Card',
        initial: asText(card.nameOnCard),
        input: { editable: nameEditable, autoCapitalize: 'none', autoCorrect: false },
        checks: nameEditable ? [nameRequired] : [],
      },
      cardNumber: {
        label: 'Card Number',
        initial: asText(card.cardNumber),
        input: { secret: true, editable: false },
      },
      ...expiryFields({ month: asText(card.expiryMonth), year: asText(card.expiryYear) }),
      cvv: { label: 'CVV', initial: '***', input: { editable: false } },
    },
    undefined,
    { submission },
  );

  function done() {
    const { cardName: name, month, year } = form.values;
    if (form.submit()) submit(cardEditRequest(card, { name, month, year }));
  }

  return (
    <CardSheet
      title={savedPayment.editCardHeader}
      badge={
        card.img ? (
          <Picture uri={card.img} width={46} height={26} fit="contain" />
        ) : (
          <BrandIcon brand={brandOfCode(card.cardTypeCode)} />
        )
      }
      form={form}
      busy={submission.busy}
      onDone={done}
      onClose={onClose}
    />
  );
}
