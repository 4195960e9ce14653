import { Screen } from '@/components/basics/Screen';
import { MenuBackButton } from '@/components/headers/plainHeaders';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { OtherWayIn } from '../OtherWayIn';
import { SocialLoginHeader } from '../social/SocialLoginHeader';
import { BottomTermsCondition } from './BottomTermsCondition';
import { RegisterForm } from './RegisterForm';
import { useRegistration } from './useRegistration';

export function RegisterPage() {
  const { login, register } = useLocalization().localize;
  const page = useRegistration();

  return (
    <Screen scroll narrow header={<MenuBackButton onPressBack={page.backHandlerOnRegisterPage} />}>
      <SocialLoginHeader
        heading={register.heading}
        subHeading={register.invitation}
        onPressProvider={page.onPressProvider}
      />
      <RegisterForm onRegisterFormSubmit={page.onPressRegisterHandler} />
      <OtherWayIn
        question={register.alreadyAccount}
        answer={login.buttonTitleLogin}
        onPress={page.onPressLogIn}
      />
      <BottomTermsCondition />
      <PrimaryLoader visible={page.pending} />
    </Screen>
  );
}
