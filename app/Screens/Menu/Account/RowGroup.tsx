import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Text } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';

/** A heading over a card of rows, with hairlines between them. */
export function RowGroup({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.group}>
      <Text role="heading" variant="subtitle">
        {title}
      </Text>
      <Card flush>
        {Children.map(children, (row, index) => (
          <>
            {index > 0 && <Divider style={styles.divider} />}
            {row}
          </>
        ))}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: space.sm, marginBottom: space.xs },
  divider: { marginHorizontal: space.lg },
});
