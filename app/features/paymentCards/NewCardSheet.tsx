import { useState } from 'react';
import { digitsOnly, notEmpty } from '@/components/fields/checks';
import { formatCreditCardNumber } from '@/components/fields/formatCreditCardNumber';
import { useForm } from '@/components/fields/useForm';
import type { Submission } from '@/features/savedEntries/useSubmission';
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

export interface NewCardSheetProps extends Submission {
  /** "Done" was pressed and the form is valid. The host saves the card and closes the sheet. */
  onDone: (card: CardEntry) => void;
  onClose: () => void;
}

/** Mount it for one opening: what was typed exists nowhere else, and goes with it. */
export function NewCardSheet({ onDone, ...sheet }: NewCardSheetProps) {
  const { savedPayment } = useLocalization().localize;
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
    if (form.submit()) onDone({ ...form.values, type: brand ?? '' });
  }

  return (
    <CardSheet
      title={savedPayment.addCardHeader}
      badge={<BrandIcon brand={brand} />}
      form={form}
      onDone={done}
      {...sheet}
    />
  );
}
