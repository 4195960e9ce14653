/*
 * Shows the full name in a field that cannot be typed in unless the profile allows it, and offers
 * the change in a sheet. `NameField` opens and closes the sheet, while `EditNameWidget` holds the
 * form for the two name parts. The form passes the changed parts to `rename` through
 * `useSubmission`, and the sheet closes once they are saved. A refusal stays in the sheet with
 * what was typed.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { FieldError } from '@/components/fields/FieldError';
import { nameField } from '@/components/fields/nameField';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useForm } from '@/components/fields/useForm';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useSubmission } from '@/features/savedEntries/useSubmission';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { fullName, type Profile } from '@/foundation/profile';
import { color, space } from '@/foundation/theme/tokens';

/**
 * Taken from `Profile`, so that the form and the profile agree on the names and types of both
 * parts.
 */
type Name = Pick<Profile, 'firstName' | 'lastName'>;

export interface NameFieldProps {
  profile: Profile;
  /** Takes only what was changed, as another device may have changed the rest. */
  rename: (name: Partial<Name>) => Promise<SaveResult>;
}

/** Shows the name, which is changed in a sheet if the profile allows it. */
export function NameField({ profile, rename }: NameFieldProps) {
  const texts = useLocalization().localize.profile;
  const sheet = useSheet();
  // This flag decides whether the edit action is offered, and `nameMessage` can explain to the
  // shopper why it is not.
  const { isNameEditable } = profile;

  // Neither a tap beside the sheet nor a drag closes it, so a half-typed name is not lost by
  // accident.
  return (
    <>
      <PrimaryTextInput
        upperPlaceholder={texts.name}
        placeholder={texts.name}
        action={isNameEditable ? texts.edit : undefined}
        onPressAction={() => sheet.open()}
        information={profile.nameMessage}
        informationColor={color.secondary}
        textInputConfiguration={{ value: fullName(profile), editable: isNameEditable }}
      />
      <Sheet
        open={sheet.isOpen}
        title={texts.editName}
        closeOnPressMask={false}
        closeOnDragDown={false}
        onClose={sheet.close}
      >
        <EditNameWidget
          firstName={profile.firstName}
          lastName={profile.lastName}
          rename={rename}
          onRenamed={sheet.close}
        />
      </Sheet>
    </>
  );
}

interface EditNameProps extends Name {
  rename: NameFieldProps['rename'];
  onRenamed: () => void;
}

/**
 * The current name parts serve both as initial values and as the basis for finding what was
 * changed.
 */
function EditNameWidget({ firstName, lastName, rename, onRenamed }: EditNameProps) {
  // The submission is also given to the form below, which lets the form show a refusal, and its
  // `busy` drives the button.
  const { submission, submit } = useSubmission(rename, onRenamed);
  const { profile: texts, writeAReview } = useLocalization().localize;
  const { emptyFirstName, emptyLastName } = texts.validation;
  // A part that equals its initial value is left out, since spreading `false` adds nothing.
  // Changing Olivia Bennett to Liv Bennett sends `{ firstName: 'Liv' }`, so a last name changed on
  // another device survives. With no change the object is empty.
  const form = useForm(
    {
      firstName: {
        ...nameField(texts.firstName, 'given-name', emptyFirstName),
        initial: firstName,
      },
      lastName: {
        ...nameField(writeAReview.lastName, 'family-name', emptyLastName),
        initial: lastName,
      },
    },
    (entered) =>
      submit({
        ...(entered.firstName !== firstName && { firstName: entered.firstName }),
        ...(entered.lastName !== lastName && { lastName: entered.lastName }),
      }),
    { submission },
  );

  // Errors of the single parts appear at their fields, and one about the whole request appears
  // above the button.
  return (
    <View style={styles.form}>
      <PrimaryTextInput {...form.field('firstName')} />
      <PrimaryTextInput {...form.field('lastName')} />
      <FieldError error={form.errors.form} />
      <Button title={texts.buttonTitleDone} busy={submission.busy} onPress={form.submit} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 20, paddingTop: space.sm } });
