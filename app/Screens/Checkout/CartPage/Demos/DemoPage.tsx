import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';

/** The frame of a page that tries one payment service with sample amounts. Nothing links to these. */
export function DemoPage({ title, children }: { title?: string; children: ReactNode }) {
  const { goBack } = useNavigate();
  return (
    <Screen
      narrow
      header={<ProductHeaderWidget title={title} isHomeApi={false} onPressBack={goBack} />}
    >
      <View style={styles.column}>{children}</View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'center', gap: space.lg, padding: space.xl },
});
