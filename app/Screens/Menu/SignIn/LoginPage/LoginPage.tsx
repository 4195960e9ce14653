import { StyleSheet } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { MenuBackButton } from '@/components/headers/plainHeaders';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useKeepParams } from '@/foundation/navigation/keptParams';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { size, space } from '@/foundation/theme/tokens';
import { OtherWayIn } from '../OtherWayIn';
import { SocialLoginHeader } from '../social/SocialLoginHeader';
import { GuestCheckoutEmailSheet } from './GuestCheckoutEmailSheet';
import { LoginForm } from './LoginForm';
import { useGuestCheckout } from './useGuestCheckout';
import { useLogin } from './useLogin';

const SESSION_ENDED = { customer: AlertMessage.SignedOut, guest: AlertMessage.VisitEnded };

export function LoginPage({ params }: ScreenProps<'Login'>) {
  const { login, register } = useLocalization().localize;
  const page = useLogin(params);
  const guestCheckout = useGuestCheckout(params);
  // Not those of a PayPal approval.
  const { guestFromCart, cartType, isGuestCartAvailable } = params;
  useKeepParams('Login', { guestFromCart, cartType, isGuestCartAvailable });

  const guestButton = params.isGuestCartAvailable === true && (
    <Button
      size="medium"
      title={login.guestCheckout}
      style={styles.guestButton}
      onPress={guestCheckout.open}
    />
  );

  return (
    <Screen
      scroll
      narrow
      header={<MenuBackButton onPressBack={page.navigationBackHandler} end={guestButton} />}
    >
      <SocialLoginHeader
        heading={login.heading}
        subHeading={login.invitation}
        notice={params.sessionEnded && SESSION_ENDED[params.sessionEnded]}
        onPressProvider={page.onPressProvider}
      />
      <LoginForm onLoginFormSubmit={page.onPressLoginHandler} />
      <OtherWayIn
        question={login.noAccount}
        answer={register.signUp}
        onPress={page.onPressCreateAccountButtonHandler}
      />
      <GuestCheckoutEmailSheet
        open={guestCheckout.isOpen}
        onCloseBottomSheet={guestCheckout.close}
        busy={guestCheckout.pending}
        formerEmail={guestCheckout.formerEmail}
        onContinue={guestCheckout.continueAs}
      />
      <PrimaryLoader visible={page.pending} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  guestButton: { minHeight: size.touch, marginRight: space.md },
});
