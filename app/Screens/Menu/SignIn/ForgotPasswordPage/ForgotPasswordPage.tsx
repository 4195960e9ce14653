import { StyleSheet } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { FieldError } from '@/components/fields/FieldError';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { AppLinks } from '@/foundation/constants/retailer';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { RecoveryPage } from '../RecoveryPage';
import { useForgotPassword } from './useForgotPassword';

export function ForgotPasswordPage() {
  const texts = useLocalization().localize.forgotPassword;
  const { form, pending, sentTo, onChangeEmail, backHandlerForgotPasswordPage } =
    useForgotPassword();
  useAnnouncement(sentTo && `${texts.sentTo} ${sentTo}`);
  const frame = { heading: texts.forgottenPinPassword, onPressBack: backHandlerForgotPasswordPage };

  if (sentTo === undefined) {
    return (
      <RecoveryPage {...frame} icon="lock" lead={texts.instructions}>
        <PrimaryTextInput {...form.field('email')} />
        <FieldError error={form.errors.form} />
        <Button
          title={texts.submit}
          disabled={!form.isFilled}
          busy={pending}
          onPress={form.submit}
        />
      </RecoveryPage>
    );
  }

  const confirmation = (
    <>
      {texts.sentTo}{' '}
      <Text variant="bodyStrong" tone="ink">
        {sentTo}
      </Text>
    </>
  );
  return (
    <RecoveryPage {...frame} icon="mail" lead={confirmation}>
      <Button
        variant="link"
        title={texts.changeEmail}
        titleStyle={styles.underlined}
        onPress={onChangeEmail}
      />
      <CustomerServiceNote />
    </RecoveryPage>
  );
}

function CustomerServiceNote() {
  const texts = useLocalization().localize.forgotPassword;
  const { navigate } = useNavigate();
  const page = { title: texts.customerServiceTitle, link: `${AppLinks.customerService}?web=sf` };

  return (
    <Text variant="caption" tone="secondary" align="center">
      {texts.pleaseContact}{' '}
      <Text
        role="link"
        tone="ink"
        style={styles.underlined}
        onPress={() => navigate('StaticWeb', page)}
      >
        {texts.customerService}
      </Text>{' '}
      {texts.ifNoEmail}
    </Text>
  );
}

const styles = StyleSheet.create({ underlined: { textDecorationLine: 'underline' } });
