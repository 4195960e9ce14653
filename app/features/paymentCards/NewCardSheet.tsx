import { digitsOnly, required } from '@/components/fields/checks';
import { formatCreditCardNumber } from '@/components/fields/formatCreditCardNumber';
import { useForm } from '@/components/fields/useForm';
import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useSubmission } from '@/features/savedEntries/useSubmission';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { BrandIcon } from './BrandIcon';
import {
  brandOfNumber,
  cvvOfBrand,
  expiryFields,
  nameRequired,
  numberChecks,
  type CardEntry,
} from './cardRules';
import { CardSheet, type CardField } from './CardSheet';

interface NewCardSheetProps {
  /** The card has passed its checks. The sheet closes once it is saved. */
  onSave: (card: CardEntry) => Promise<SaveResult>;
  onClose: () => void;
}

/** Mount it for one opening: what was typed exists nowhere else, and goes with it. */
export function NewCardSheet({ onSave, onClose }: NewCardSheetProps) {
  const { savedPayment } = useLocalization().localize;
  const { submission, submit } = useSubmission(onSave, onClose);
  const form = useForm<CardField>(
    {
      cardName: {
        label: 'Name on Card',
        input: { autoCapitalize: 'none', autoCorrect: false, autoComplete: 'cc-name' },
        checks: [nameRequired],
      },
      cardNumber: {
        label: 'Card Number',
        input: {
          secret: true,
          keyboardType: 'numeric',
          returnKeyType: 'done',
          autoComplete: 'cc-number',
        },
        format: formatCreditCardNumber,
        liveChecks: numberChecks,
        checks: [required('Please enter card number'), ...numberChecks],
      },
      ...expiryFields(),
      cvv: {
        label: 'CVV',
        input: {
          secret: true,
          keyboardType: 'number-pad',
          secureTextEntry: true,
          autoComplete: 'cc-csc',
        },
        format: digitsOnly,
        checks: [required('Please enter CVV'), cvvOfBrand],
      },
    },
    undefined,
    { submission },
  );
  const brand = brandOfNumber(form.values.cardNumber);

  function done() {
    if (form.submit()) submit({ ...form.values, type: brand ?? '' });
  }

  return (
    <CardSheet
      title={savedPayment.addCardHeader}
      badge={<BrandIcon brand={brand} />}
      form={form}
      busy={submission.busy}
      onDone={done}
      onClose={onClose}
    />
  );
}
