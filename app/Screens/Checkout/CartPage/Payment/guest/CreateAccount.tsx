import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { CountryFlag } from '@/components/basics/CountryFlag';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Choice } from '@/components/choices/Choice';
import { FieldRow } from '@/components/fields/FieldRow';
import { PasswordHints } from '@/components/fields/PasswordHints';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { GuestAccount } from './useGuestAccount';

export function CreateAccount({ account }: { account: GuestAccount }) {
  const texts = useLocalization().localize.paymentOrder;
  return (
    <Card style={styles.card}>
      <View>
        <Choice
          kind="checkbox"
          label={texts.createAccount}
          checked={account.isCreateAccount}
          disabled={account.isMandatory}
          onPress={account.OnGuestCheckedPress}
        />
        {account.isMandatory && (
          <Text variant="caption" tone="danger">
            For Stavio order Create Account is mandatory.
          </Text>
        )}
      </View>
      {account.isCreateAccount && <AccountFields account={account} />}
    </Card>
  );
}

function AccountFields({ account }: { account: GuestAccount }) {
  const { form } = account;
  return (
    <View style={styles.fields}>
      <View style={styles.offer}>
        <Icon name="truck" size={20} tone="accent" />
        <Text variant="caption" style={styles.offerText}>
          Get <Text variant="captionStrong">FREE SHIPPING</Text> on your first 4 orders
        </Text>
      </View>
      <FieldRow>
        <PrimaryTextInput {...form.field('firstName')} />
        <PrimaryTextInput {...form.field('lastName')} />
      </FieldRow>
      <PrimaryTextInput {...form.field('password')} />
      {form.values.password !== '' && <PasswordHints password={form.values.password} />}
      <PrimaryTextInput {...form.field('confirmPassword')} />
      <Choice
        kind="checkbox"
        label="I’m a resident of Canada"
        checked={account.canadianResident}
        trailing={<CountryFlag country="CANADA" />}
        onPress={account.toggleCanadianResident}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: space.sm },
  fields: { gap: space.lg },
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: color.accentTint,
  },
  offerText: { flex: 1 },
});
