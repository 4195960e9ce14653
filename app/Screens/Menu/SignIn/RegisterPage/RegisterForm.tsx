import { StyleSheet, View } from 'react-native';
import { CountryFlag } from '@/components/basics/CountryFlag';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { FieldError } from '@/components/fields/FieldError';
import { PasswordHints } from '@/components/fields/PasswordHints';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useForm } from '@/components/fields/useForm';
import { useDraft } from '@/foundation/drafts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { RegisterRequest } from '@/foundation/records/session';
import { size, space } from '@/foundation/theme/tokens';
import { PhoneField } from './PhoneField';
import { REGISTRATION_DRAFT, registerFields } from './registerFields';

interface Props {
  onRegisterFormSubmit: (request: RegisterRequest) => Promise<{ email?: string; form?: string }>;
}

export function RegisterForm({ onRegisterFormSubmit }: Props) {
  const { localize } = useLocalization();
  const { register } = localize;
  const [isCanadaResident, setIsCanadaResident] = useDraft(
    REGISTRATION_DRAFT,
    'isCanadaResident',
    false,
  );
  const form = useForm(
    registerFields(localize),
    ({ password, email, firstName, lastName, phoneNumber: phone }) =>
      onRegisterFormSubmit({
        password,
        email,
        firstName,
        lastName,
        dob: '',
        phone,
        isCanadaResident,
      }),
    { draft: REGISTRATION_DRAFT },
  );
  const { password, confirmPassword } = form.values;

  return (
    <>
      <View style={styles.names}>
        <PrimaryTextInput {...form.field('firstName')} style={styles.name} />
        <PrimaryTextInput {...form.field('lastName')} style={styles.name} />
      </View>
      <PrimaryTextInput {...form.field('email')} />
      <PhoneField {...form.field('phoneNumber')} />
      <View style={styles.password}>
        <PrimaryTextInput {...form.field('password')} />
        <PasswordHints password={password} />
      </View>
      <View style={styles.password}>
        <PrimaryTextInput {...form.field('confirmPassword')} />
        <Touchable
          role="checkbox"
          aria-checked={isCanadaResident}
          style={styles.residence}
          onPress={() => setIsCanadaResident(!isCanadaResident)}
        >
          <ChoiceMark kind="radio" checked={isCanadaResident} />
          <CountryFlag country="CANADA" />
          <Text>
            {register.residentOf} <Text variant="bodyStrong">{register.canada}</Text>
          </Text>
        </Touchable>
      </View>
      <FieldError error={form.errors.form} />
      <Button
        title={register.signUp}
        disabled={password === '' || confirmPassword === ''}
        onPress={form.submit}
      />
    </>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', gap: space.md },
  name: { flex: 1 },
  password: { gap: space.sm },
  residence: {
    alignSelf: 'flex-start',
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
  },
});
