import { StyleSheet, View } from 'react-native';
import CardBack from '@/assets/illustrations/card-back.svg';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { TextField, type TextFieldProps } from '@/components/fields/TextField';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { space } from '@/foundation/theme/tokens';

const HELP_TITLE = 'What is CVV?';

/** The CVV box, with the sheet that explains it. */
export function CvvField(field: TextFieldProps) {
  const help = useSheet();

  return (
    <>
      <TextField
        {...field}
        trailing={
          <IconButton
            icon="help"
            label={HELP_TITLE}
            size={18}
            tone="secondary"
            hitSlop={space.xs}
            style={styles.help}
            onPress={() => help.open()}
          />
        }
      />
      <Sheet
        open={help.isOpen}
        title={HELP_TITLE}
        footer={<Button title="Got It" onPress={help.close} />}
        onClose={help.close}
      >
        <View style={styles.explanation}>
          <CardBack aria-hidden />
          <View style={styles.words}>
            <Text>Turn your card over and look at the signature box.</Text>
            <Text>The 3 digit code is your CVV.</Text>
          </View>
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  help: { width: 36 },
  explanation: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  words: { flex: 1, gap: space.sm },
});
