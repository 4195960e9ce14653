import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePageWidth } from '@/components/basics/Screen';
import { radius, size, space } from '@/foundation/theme/tokens';

/** The bars, the name, the price and one row of chips. */
const HEIGHT_BESIDE_PICTURE = 454;
const LOWEST_PICTURE = 180;

/** Square, but lower on a low screen, where the price must show together with the buy buttons. */
export function usePictureRatio() {
  const width = usePageWidth();
  const room = useWindowDimensions().height - useSafeAreaInsets().top - HEIGHT_BESIDE_PICTURE;
  return width > size.column ? 1 : Math.max(1, width / Math.max(room, LOWEST_PICTURE));
}

export function Sections({ children }: { children: ReactNode }) {
  return <View style={styles.sections}>{children}</View>;
}

/** The pictures above what there is to choose, or beside it on a tablet. */
export function Showcase({ pictures, children }: { pictures: ReactNode; children: ReactNode }) {
  const isWide = usePageWidth() > size.column;
  return (
    <View style={isWide ? styles.beside : styles.above}>
      <View style={isWide && styles.framed}>{pictures}</View>
      <View style={[styles.choices, isWide && styles.half]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  sections: { gap: space.xl, paddingBottom: space.xxl },
  above: { gap: space.lg },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: space.sm, paddingTop: space.lg },
  framed: { flex: 1, marginLeft: space.lg, borderRadius: radius.lg, overflow: 'hidden' },
  choices: { gap: space.xl },
  half: { flex: 1 },
});
