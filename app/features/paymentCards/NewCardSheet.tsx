import { useState } from 'react';
import { Keyboard } from 'react-native';
import { digitsOnly, notEmpty } from '@/components/fields/checks';
import { formatCreditCardNumber } from '@/components/fields/formatCreditCardNumber';
import { useForm } from '@/components/fields/useForm';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import { BrandIcon } from './BrandIcon';
import {
  BRAND_REFUSED,
  brandOfNumber,
  cvvLength,
  isRefusedBrand,
  type AcceptedBrand,
  type CardEntry,
} from './cardRules';
import { CardSheet, type CardField } from './CardSheet';

const MOST_DIGITS = 16;

interface NewCardSheetProps {
  nameLabel?: string;
  numberPlaceholder?: string;
  /** Whether the number is shown in groups of four. */
  grouped?: boolean;
  /**
   * "Done" was pressed; the host checks, saves and closes. `showMissing` puts a message under
   * every empty field, and says whether there was one.
   */
  onDone: (card: CardEntry, showMissing: () => boolean) => void;
  onClose: () => void;
}

/** Mount it for one opening: what was typed exists nowhere else, and goes with it. */
export function NewCardSheet({
  nameLabel = 'Name on Card',
  numberPlaceholder,
  grouped = true,
  onDone,
  onClose,
}: NewCardSheetProps) {
  const { savedPayment } = useLocalization().localize;
  const [brand, setBrand] = useState<AcceptedBrand>();

  function formatNumber(text: string) {
    const digits = digitsOnly(text).slice(0, MOST_DIGITS);
    return grouped ? formatCreditCardNumber(digits) : digits;
  }

  function validateCardNumber(number: string) {
    const newBrand = brandOfNumber(number);
    setBrand(newBrand);
    if (form.values.cvv.length > cvvLength(newBrand)) form.setValues({ cvv: '' });
    if (isRefusedBrand(number)) showSnackbar(BRAND_REFUSED, { length: 'long', maxLines: 2 });
  }

  const form = useForm<CardField>({
    cardName: {
      label: nameLabel,
      input: { autoCapitalize: 'none', autoCorrect: false, autoComplete: 'cc-name', maxLength: 50 },
      checks: [notEmpty('Please enter name')],
    },
    cardNumber: {
      label: 'Card Number',
      placeholder: numberPlaceholder,
      input: {
        secret: true,
        keyboardType: 'numeric',
        returnKeyType: 'done',
        autoComplete: 'cc-number',
        onChangeText: validateCardNumber,
      },
      format: formatNumber,
      checks: [notEmpty('Please enter card number')],
    },
    month: { label: 'Month', checks: [notEmpty('Month is not allowed to be empty')] },
    year: { label: 'Year', checks: [notEmpty('Year is not allowed to be empty')] },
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
    Keyboard.dismiss();
    onDone({ ...form.values, type: brand ?? '' }, () => !form.validate());
  }

  return (
    <CardSheet
      title={savedPayment.addCardHeader}
      badge={<BrandIcon brand={brand} />}
      form={form}
      onDone={done}
      onClose={onClose}
    />
  );
}
