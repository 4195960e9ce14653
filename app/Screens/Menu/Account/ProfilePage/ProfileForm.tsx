/*
 * Lays out the fields of a loaded profile and connects each to the way it is saved. The name goes
 * through `rename`, phone and e-mail are only shown, and the rest go through `update` with just
 * the field that changed. Drop-downs and checkboxes save at once and ignore the result, whereas
 * the date field waits for it to decide on its draft.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Checkbox } from '@/components/choices/Checkbox';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import type { SaveResult } from '@/features/savedEntries/useSavedEntries';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { EditProfilePayload } from '@/foundation/payloads/account';
import type { Profile } from '@/foundation/profile';
import { textStyle } from '@/foundation/theme/tokens';
import { ProfileDropDown } from '@/Screens/Menu/profile/ProfileDropDown';
import { DateOfBirthField } from './DateOfBirthField';
import { NameField, type NameFieldProps } from './NameField';

/**
 * `field` must be a key of both the profile and the update payload, and `label` a key of the
 * profile texts. `as const` keeps them as literal types, so that both lookups can be checked.
 */
const OFFER_CHANNELS = [
  { field: 'byEmail', label: 'email' },
  { field: 'byMail', label: 'mail' },
  { field: 'bySms', label: 'textMessage' },
] as const;

interface Props {
  profile: Profile;
  update: (fields: EditProfilePayload) => Promise<SaveResult>;
  rename: NameFieldProps['rename'];
}

/**
 * Nothing is copied into state here: all values are read from `profile`, so a change becomes
 * visible when the caller passes a new one. A checkbox sends the opposite of what it shows, for
 * example `{ byEmail: false }` when `byEmail` is true.
 */
export function ProfileForm({ profile, update, rename }: Props) {
  const texts = useLocalization().localize.profile;

  return (
    <View style={styles.fields}>
      <NameField profile={profile} rename={rename} />
      <ReadOnlyField label={texts.phoneNumber} value={profile.phone} />
      <ReadOnlyField label={texts.emailAddress} value={profile.email} />
      <DateOfBirthField dob={profile.dob} onConfirm={(dob) => update({ dob })} />
      <ProfileDropDown
        label={texts.preferredShipping}
        choices={profile.shippingList}
        chosenId={profile.preferredShipping}
        onChoose={(preferredShipping) => void update({ preferredShipping })}
      />
      <ProfileDropDown
        label={texts.cableProvider}
        choices={profile.providerList}
        chosenId={profile.provider}
        onChoose={(provider) => void update({ provider })}
      />
      <View style={styles.channels}>
        <Text role="heading" variant="subtitle">
          {texts.receivingOffersBy}
        </Text>
        {OFFER_CHANNELS.map(({ field, label }) => (
          <Checkbox
            key={field}
            label={texts[label]}
            labelStyles={textStyle.body}
            isChecked={profile[field]}
            onPress={() => void update({ [field]: !profile[field] })}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * It uses the same input as the editable fields, so that it looks like them, but refuses typing.
 */
function ReadOnlyField({ label, value }: { label: string; value: string }) {
  return (
    <PrimaryTextInput
      upperPlaceholder={label}
      placeholder={label}
      textInputConfiguration={{ value, editable: false }}
    />
  );
}

const styles = StyleSheet.create({ fields: { gap: 20 }, channels: { gap: 6 } });
