import { useState } from 'react';
import { digitsOnly, notEmpty } from '@/components/fields/checks';
import { formatCreditCardNumber } from '@/components/fields/formatCreditCardNumber';
import { useForm } from '@/components/fields/useForm';
import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useSubmission } from '@/features/savedEntries/useSubmission';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { BrandIcon } from './BrandIcon';
import {
  acceptedBrand,
  brandOfNumber,
  cvvLength,
  expiryFields,
  type AcceptedBrand,
  type CardEntry,
} from './cardRules';
import { CardSheet, type CardField } from './CardSheet';

const MOST_DIGITS = 16;

interface NewCardSheetProps {
  /** The card has passed its checks. The sheet closes once it is saved. */
  onSave: (card: CardEntry) => Promise<SaveResult>;
  onClose: () => void;
}

/** Mount it for one opening: what was typed exists nowhere else, and goes with it. */
export function NewCardSheet({ onSave, onClose }: NewCardSheetProps) {
  const { savedPayment } = useLocalization().localize;
  const { submission, submit } = useSubmission(onSave, onClose);
  const [brand, setBrand] = useState<AcceptedBrand>();

  function followNumber(number: string) {
    const newBrand = brandOfNumber(number);
    setBrand(newBrand);
    if (form.values.cvv.length > cvvLength(newBrand)) form.setValues({ cvv: '' });
  }

  const form = useForm<CardField>({
    cardName: {
      label: 'Name on Card',
      input: { autoCapitalize: 'none', autoCorrect: false, autoComplete: 'cc-name', maxLength: 50 },
      checks: [notEmpty('Please enter name')],
    },
    cardNumber: {
      label: 'Card Number',
      input: {
        secret: true,
        keyboardType: 'numeric',
        returnKeyType: 'done',
        autoComplete: 'cc-number',
        onChangeText: followNumber,
      },
      format: (text) => formatCreditCardNumber(digitsOnly(text).slice(0, MOST_DIGITS)),
      liveChecks: [acceptedBrand],
      checks: [notEmpty('Please enter card number'), acceptedBrand],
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
      format: (text) => digitsOnly(text).slice(0, cvvLength(brand)),
      checks: [notEmpty('Please enter CVV')],
    },
  });

  function done() {
    if (form.submit()) submit({ ...form.values, type: brand ?? '' });
  }

  return (
    <CardSheet
      title={savedPayment.addCardHeader}
      badge={<BrandIcon brand={brand} />}
      form={form}
      {...submission}
      onDone={done}
      onClose={onClose}
    />
  );
}
