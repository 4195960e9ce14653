/*
 * Lets the shopper type a date of birth or pick it in a calendar, and saves it only on
 * confirmation. Both ways write to one draft in field format, such as 20/12/1990, and `confirm`
 * checks it and passes it on as 1990-12-20. The shown text is the draft if there is one, else the
 * saved `dob`. Until it is saved, a valid draft that differs from `dob` is named in a notice.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { Calendar } from '@/components/choices/Calendar';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { Dialog } from '@/components/overlays/Dialog';
import { useSheet } from '@/components/overlays/useSheet';
import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useDraft } from '@/foundation/drafts';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color } from '@/foundation/theme/tokens';
import { showDate } from '@/foundation/time';
import {
  checkValidDate,
  dayOfText,
  latestBirthday,
  textOfDay,
  toFieldText,
  toIsoDate,
  withSlashes,
} from './dateOfBirth';

interface Props {
  /** YYYY-MM-DD, or empty. */
  dob: string;
  onConfirm: (dob: string) => Promise<SaveResult>;
}

const DRAFT = 'date of birth';

/**
 * An empty text has no fault here, so an untouched field shows no error.
 */
const faultOf = (text: string) => (text ? checkValidDate(text) : undefined);

/** A typed or picked date is a draft, which covers `dob` until it is confirmed or cancelled. */
export function DateOfBirthField({ dob, onConfirm }: Props) {
  const texts = useLocalization().localize.profile;
  const [draft, setDraft] = useDraft(DRAFT, 'text', '');
  // The draft can already hold a date when the field appears, so its fault is worked out at once.
  const [fault, setFault] = useState<ReturnType<typeof checkValidDate>>(() => faultOf(draft));
  const [isTyping, setIsTyping] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const calendar = useSheet<{ latest: Date }>();
  // Emptied, the field shows the saved date again once it is left.
  const text = draft || (isTyping ? '' : toFieldText(dob));
  // The other fields save themselves, so a typed date would look saved too.
  const isUnsaved = text !== toFieldText(dob) && !fault && !calendar.isOpen && !isSaving;
  // Many shoppers write the month first, and would not notice that "04/12" is in December.
  const day = showDate(dayOfText(text), 'MMMM d, yyyy');
  const notSaved = isUnsaved ? `${day}: ${texts.dateNotSaved}` : undefined;
  // While typing nothing is announced, as the notice would interrupt the shopper. It is spoken
  // once the field is left.
  useAnnouncement(isTyping ? undefined : notSaved);

  // The check runs on the text with its slashes, the same form the draft stores: "2012" becomes
  // "20/12".
  function onChangeHandlerDob(typed: string) {
    setIsTyping(true);
    setDraft(withSlashes(typed));
    setFault(checkValidDate(withSlashes(typed)));
  }

  async function confirm() {
    // The text is checked before anything is sent. A faulty date such as 31/04/2001 remains as a
    // draft with its error, and `onConfirm` is not called.
    const found = checkValidDate(text);
    calendar.close();
    setIsTyping(false);
    setFault(found);
    if (found) return;
    // This hides the notice while the request runs. If the date is refused, the draft is still
    // there and the notice returns.
    setIsSaving(true);
    const { isSaved } = await onConfirm(toIsoDate(text));
    setIsSaving(false);
    if (!isSaved) return;
    // Only the saved text is cleared. If the shopper typed another date during the request, that
    // newer draft stays.
    setDraft((newest) => (newest === text ? '' : newest));
  }

  function openCalendar() {
    Keyboard.dismiss();
    // The limit is worked out at each opening, so it is not outdated on a page that has stayed
    // open for long.
    calendar.open({ latest: latestBirthday() });
  }

  // Dropping the draft is all it takes to return to the saved date, as `text` then falls back to
  // `dob`.
  function cancel() {
    calendar.close();
    setDraft('');
    setFault(undefined);
  }

  const actions = (
    <ButtonRow>
      <Button variant="quiet" title={texts.buttonTitleCancel} onPress={cancel} />
      <Button title={texts.buttonTitleOk} onPress={() => void confirm()} />
    </ButtonRow>
  );

  return (
    <>
      <PrimaryTextInput
        upperPlaceholder={texts.dateOfBirth}
        placeholder={texts.dateOfBirthPlaceholder}
        error={fault && texts.validation[fault]}
        isTyping={isTyping}
        information={notSaved}
        informationColor={color.secondary}
        calendarShow
        onPressCalendarIcon={openCalendar}
        onFocus={() => setFault(faultOf(text))}
        onBlur={() => {
          setIsTyping(false);
          // This checks the draft and not `text`: when the draft is empty the saved date comes
          // back, and it must not carry an error.
          setFault(faultOf(draft));
        }}
        textInputConfiguration={{
          value: text,
          keyboardType: 'number-pad',
          returnKeyType: 'done',
          onChangeText: onChangeHandlerDob,
          onSubmitEditing: () => void confirm(),
        }}
      />
      <Dialog open={calendar.isOpen} title={texts.dateOfBirth} actions={actions} onClose={cancel}>
        {calendar.subject && (
          <Calendar
            latest={calendar.subject.latest}
            selected={dayOfText(text)}
            onPick={(day) => setDraft(textOfDay(day))}
          />
        )}
      </Dialog>
    </>
  );
}
