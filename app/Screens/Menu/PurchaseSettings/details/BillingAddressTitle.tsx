import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { HelpButton } from '@/components/overlays/HelpButton';
import { space } from '@/foundation/theme/tokens';

/** A section title. `highlight` is the text of its help bubble. */
export function BillingAddressTitle({ title, highlight }: { title: string; highlight?: string }) {
  return (
    <View style={styles.row}>
      <Text role="heading" variant="subtitle" style={styles.title}>
        {title}
      </Text>
      {highlight ? (
        <HelpButton
          text={highlight}
          label={`Help, ${title}`}
          showFor={3000}
          closeOnPressOutside
          style={styles.help}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  // The button's touch area is larger than the row needs to be.
  help: { margin: -space.md },
});
