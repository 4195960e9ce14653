import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Checkbox } from '@/components/choices/namedChoices';
import { AppLinks } from '@/foundation/constants/retailer';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';

const CONSENT = 'Stay up to date on your purchase with order related messages. Agree with';

export function OrderMessagesConsent(box: { isChecked: boolean; onPress: () => void }) {
  const { navigate } = useNavigate();
  const linkTo = (words: string, title: string, link: string) => (
    <Text
      role="link"
      variant="captionStrong"
      tone="ink"
      onPress={() => navigate('StaticWeb', { title, link })}
    >
      {words}
    </Text>
  );

  return (
    <View style={styles.consent}>
      <Checkbox
        {...box}
        label={`${CONSENT} terms & privacy.`}
        labelComponent={
          <Text variant="caption" tone="secondary">
            {CONSENT} {linkTo('terms', 'TERMS AND CONDITIONS', AppLinks.termsConditions)} &{' '}
            {linkTo('privacy.', 'PRIVACY POLICY', AppLinks.privacyPolicy)}
          </Text>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  consent: { marginTop: space.xs, marginBottom: -space.sm },
});
