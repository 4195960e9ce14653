/*
 * Tests the password against each entry of PASSWORD_RULES on every render, so the ticks follow the
 * typing without any state here.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';
import { HintBox } from './HintBox';
import { PASSWORD_RULES } from './passwordRules';

/** The rules for a new password, each ticked off as it is met. */
export function PasswordHints({ password }: { password: string }) {
  const { localize } = useLocalization();
  // A rule's name is both the React key and the key of its localized text, so it must be unique.
  return (
    <View style={styles.hints}>
      {PASSWORD_RULES.map(({ name, count, isMet }) => (
        <View key={name} style={styles.hint}>
          <HintBox enable={isMet(password)}>{`${count} ${localize[name]}`}</HintBox>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  hints: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.xs },
  hint: { width: '50%' },
});
