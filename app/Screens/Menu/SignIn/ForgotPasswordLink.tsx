import { StyleSheet } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';

/**
 * Stands by every field that asks for the present password. Who joined through a provider has none,
 * and gets one this way.
 */
export function ForgotPasswordLink() {
  const { login } = useLocalization().localize;
  const { navigate } = useNavigate();
  return (
    <Button
      variant="link"
      size="small"
      style={styles.link}
      title={login.forgetPinPassword}
      onPress={() => navigate('ForgotPassword')}
    />
  );
}

const styles = StyleSheet.create({ link: { marginLeft: 'auto' } });
