import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import movingPicture from '@/assets/images/landing/walkthrough.webp';
import Logo from '@/assets/logo.svg';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { AppConstant } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { setIsWalkthrough } from '@/foundation/storage/accessors';
import { color, radius, shadow, size, space } from '@/foundation/theme/tokens';
import { WalkthroughSlides } from './WalkthroughSlides';

export function WalkthroughPage() {
  const { walkthrough } = useLocalization().localize;
  const { navigate } = useNavigate();
  const insets = useSafeAreaInsets();
  const isStill = useReducedMotion();

  async function leaveFor(page: 'DrawerNavigation' | 'Register' | 'Login') {
    // A flag that cannot be stored only means one more greeting at the next start.
    await setIsWalkthrough(true).catch(() => {});
    navigate(page);
  }

  return (
    <View style={styles.ground}>
      <View style={styles.page}>
        <Image
          source={movingPicture}
          autoplay={!isStill}
          contentFit="cover"
          contentPosition="top"
          alt=""
          aria-hidden
          style={styles.picture}
        />
        <Touchable
          style={[styles.skip, { top: insets.top }]}
          onPress={() => leaveFor('DrawerNavigation')}
        >
          <View style={styles.skipPill}>
            <Text variant="fineStrong">SKIP</Text>
          </View>
        </Touchable>
        <View style={[styles.panel, { paddingBottom: insets.bottom + space.xl }]}>
          <Logo
            width={125}
            height={28}
            role="img"
            aria-label={AppConstant.AppName}
            style={styles.logo}
          />
          <WalkthroughSlides />
          <View style={styles.buttons}>
            <Button
              size="medium"
              title={walkthrough.createAnAccount}
              onPress={() => leaveFor('Register')}
            />
            <Button
              size="medium"
              variant="secondary"
              title={walkthrough.logIn}
              onPress={() => leaveFor('Login')}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: 'center', backgroundColor: color.surface },
  page: {
    flex: 1,
    width: '100%',
    maxWidth: size.column,
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
  picture: { position: 'absolute', top: 0, width: '100%', height: '90%' },
  skip: {
    position: 'absolute',
    right: 0,
    width: 75,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
  },
  skipPill: {
    width: 47,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  panel: {
    paddingTop: space.xl,
    gap: space.lg,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: color.surface,
    ...shadow.bar,
  },
  logo: { alignSelf: 'center' },
  buttons: {
    marginTop: space.xs,
    paddingHorizontal: 20,
    gap: space.md,
  },
});
