import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Checkbox } from '@/components/choices/Checkbox';
import { WebPageLink } from '@/components/content/WebPageLink';
import { AppLinks } from '@/foundation/constants/retailer';
import { space } from '@/foundation/theme/tokens';

const CONSENT = 'Stay up to date on your purchase with order related messages. Agree with';

export function OrderMessagesConsent(box: { isChecked: boolean; onPress: () => void }) {
  return (
    <View style={styles.consent}>
      <Checkbox
        {...box}
        label={`${CONSENT} terms & privacy.`}
        labelComponent={
          // The box has the whole sentence as its name, and needn't be followed by it.
          <Text aria-label="Terms & privacy" variant="caption" tone="secondary">
            {CONSENT}{' '}
            <WebPageLink title="TERMS AND CONDITIONS" link={AppLinks.termsConditions}>
              terms
            </WebPageLink>{' '}
            &{' '}
            <WebPageLink title="PRIVACY POLICY" link={AppLinks.privacyPolicy}>
              privacy.
            </WebPageLink>
          </Text>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  consent: { marginTop: space.xs, marginBottom: -space.sm },
});
