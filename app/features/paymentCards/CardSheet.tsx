import { useState, type ReactNode } from 'react';
import { Button } from '@/components/buttons/Button';
import { PopoverDropDown } from '@/components/fields/dropDowns';
import { FieldError } from '@/components/fields/FieldError';
import { FieldRow } from '@/components/fields/FieldRow';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useDropDown } from '@/components/fields/useDropDown';
import type { Form } from '@/components/fields/useForm';
import { Sheet } from '@/components/overlays/Sheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { MONTHS, yearsFrom } from './cardRules';
import { CvvField } from './CvvField';

export type CardField = 'cardName' | 'cardNumber' | 'month' | 'year' | 'cvv';

interface CardSheetProps {
  title: string;
  /** The card's brand, beside the title. */
  badge: ReactNode;
  form: Form<CardField>;
  busy?: boolean;
  onDone: () => void;
  onClose: () => void;
}

const choicesOf = (texts: string[]) => texts.map((text) => ({ text }));

/** The sheet that a new card and an edit share. */
export function CardSheet({ title, badge, form, busy, onDone, onClose }: CardSheetProps) {
  const { savedPayment } = useLocalization().localize;
  return (
    <Sheet
      open
      title={title}
      titleAction={badge}
      closeOnDragDown={false}
      closeOnPressMask={false}
      footer={
        <>
          <FieldError error={form.errors.form} />
          <Button title={savedPayment.done} busy={busy} onPress={onDone} />
        </>
      }
      onClose={onClose}
    >
      <CardFields form={form} />
    </Sheet>
  );
}

function CardFields({ form }: Pick<CardSheetProps, 'form'>) {
  const [years] = useState(() => yearsFrom(new Date().getFullYear()));
  const month = useDropDown(choicesOf(MONTHS), ({ text }) => form.setValues({ month: text }));
  const year = useDropDown(choicesOf(years), ({ text }) => form.setValues({ year: text }));

  return (
    <>
      <PrimaryTextInput {...form.field('cardName')} />
      <PrimaryTextInput {...form.field('cardNumber')} />
      <FieldRow>
        <PopoverDropDown {...form.field('month')} {...month} />
        <PopoverDropDown {...form.field('year')} {...year} />
        <CvvField {...form.field('cvv')} />
      </FieldRow>
    </>
  );
}
