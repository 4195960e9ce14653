import { StyleSheet, View } from 'react-native';
import Logo from '@/assets/logo.svg';
import { AnnouncedText } from '@/components/basics/AnnouncedText';
import { PageTitle } from '@/components/basics/PageTitle';
import { SignInMark } from '@/components/basics/SignInMark';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { AppConstant } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { AuthProviderName } from '@/foundation/records/session';
import { color, radius, space } from '@/foundation/theme/tokens';
import { OFFERED_PROVIDERS } from './socialProviders';

const BUTTON_SIZE = 56;

interface Props {
  heading: string;
  subHeading: string;
  /** What the shopper must know, in place of `subHeading`. */
  notice?: string | false;
  onPressProvider: (provider: AuthProviderName) => void;
}

/** The top of both pages: a greeting, the providers, and the line that leads into the form. */
export function SocialLoginHeader({ heading, subHeading, notice, onPressProvider }: Props) {
  const { login } = useLocalization().localize;
  return (
    <View style={styles.header}>
      <View accessible role="img" aria-label={AppConstant.AppName}>
        <Logo width={160} height={36} />
      </View>
      <View style={styles.greeting}>
        <PageTitle variant="headline" align="center">
          {heading}
        </PageTitle>
        {notice ? (
          <AnnouncedText variant="bodyStrong" align="center">
            {notice}
          </AnnouncedText>
        ) : (
          <Text tone="secondary" align="center">
            {subHeading}
          </Text>
        )}
      </View>
      <View style={[styles.row, styles.providers]}>
        {OFFERED_PROVIDERS.map((provider) => (
          <Touchable
            key={provider}
            label={login[`buttonTitleContinue${provider}`]}
            feedback="highlight"
            style={styles.provider}
            onPress={() => onPressProvider(provider)}
          >
            <SignInMark provider={provider} size={26} />
          </Touchable>
        ))}
      </View>
      <View style={[styles.row, styles.lead]}>
        <View style={styles.rule} />
        <Text variant="caption" tone="secondary">
          {login.orContinueWith}
        </Text>
        <View style={styles.rule} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: space.xl, marginBottom: space.sm },
  greeting: { gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  providers: { flexWrap: 'wrap', justifyContent: 'center' },
  provider: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.lineStrong,
    borderRadius: radius.pill,
  },
  lead: { alignSelf: 'stretch' },
  rule: { flex: 1, height: 1, backgroundColor: color.line },
});
