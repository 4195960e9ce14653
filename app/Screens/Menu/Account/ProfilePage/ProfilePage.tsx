/*
 * Renders the profile page from one `useProfile` call. Its state picks between a failure panel
 * with a retry, placeholder bones and the form, and its `update` and `rename` go to the form
 * unchanged. The save status is worked out once and used twice: as the caption above the form and
 * as the text handed to `useSpokenChanges`. The contact note stands in the footer in all of these
 * states.
 */
import { StyleSheet } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { FailedState } from '@/components/content/EmptyState';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { usePageView } from '@/components/personalisation/usePageView';
import { AppContact } from '@/foundation/constants/retailer';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { radius, space } from '@/foundation/theme/tokens';
import { openLink } from '@/platform/links';
import { useProfile } from '@/Screens/Menu/profile/useProfile';
import { AccountHeader } from '../AccountHeader';
import { ProfileForm } from './ProfileForm';

export function ProfilePage() {
  const texts = useLocalization().localize.profile;
  const { profile, hasFailed, isSaving, wasRefused, reload, update, rename } = useProfile();
  const status = isSaving ? texts.saving : texts.savedAtOnce;
  // While a change counts as refused, undefined is passed here, though the caption still shows
  // `status`.
  useSpokenChanges(wasRefused ? undefined : status);
  usePageView('/profile');

  // The failure is checked before the profile, so a profile that is already there is hidden as
  // well while `hasFailed` is set.
  return (
    <Screen
      scroll
      narrow
      header={<AccountHeader title={texts.profileDetails} />}
      footer={<ContactNote />}
    >
      {hasFailed ? (
        <FailedState onRetry={reload} />
      ) : (
        <>
          <Text variant="caption" tone={isSaving ? 'link' : 'secondary'} style={styles.status}>
            {status}
          </Text>
          {profile ? (
            <ProfileForm profile={profile} update={update} rename={rename} />
          ) : (
            <ProfileSkeleton />
          )}
        </>
      )}
    </Screen>
  );
}

function ContactNote() {
  const texts = useLocalization().localize.profile;
  // One value feeds both the `tel:` link and the visible text, so the number shown is the number
  // dialled.
  const number = AppContact.customerService;
  return (
    <Text variant="caption" tone="secondary" align="center" style={styles.note}>
      {texts.contactNote}
      <Text role="link" tone="ink" style={styles.link} onPress={() => openLink(`tel:${number}`)}>
        {texts.customerServiceAt + number}
      </Text>
    </Text>
  );
}

function ProfileSkeleton() {
  return (
    <Skeleton style={styles.skeleton}>
      {Array.from({ length: 6 }, (_, field) => (
        <Bone key={field} height={52} radius={radius.md} />
      ))}
      <Bone width={160} />
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  status: { marginBottom: space.xs },
  // On a wider line the phone number breaks at a hyphen.
  note: { maxWidth: 360, alignSelf: 'center' },
  link: { textDecorationLine: 'underline' },
  skeleton: { gap: 20 },
});
