import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePageWidth } from '@/components/basics/Screen';
import { radius, size, space } from '@/foundation/theme/tokens';

/** The bars, the name, the price and one row of chips. */
const HEIGHT_BESIDE_PICTURE = 410;
const LOWEST_PICTURE = 240;
const LOWEST_COMPACT = 180;

/** A wider frame would cut into the product. */
const WIDEST_CROP = 1.2;

/** Of the page's width, for pictures that share a sheet with the name and the price. */
const COMPACT_SHARE = 0.64;

/**
 * The pictures' frame: square, but lower on a low screen, where the price must show together with
 * the buy buttons. Where that would crop too much, the pictures stand in it whole.
 */
export function usePictureFrame(compact = false) {
  const width = usePageWidth();
  const room = useWindowDimensions().height - useSafeAreaInsets().top - HEIGHT_BESIDE_PICTURE;
  if (width > size.column) return { aspectRatio: 1, isRounded: true, isWhole: false };

  const height = compact
    ? Math.min(Math.max(room, LOWEST_COMPACT), width * COMPACT_SHARE)
    : Math.min(Math.max(room, LOWEST_PICTURE), width);
  const aspectRatio = width / height;
  return { aspectRatio, isRounded: false, isWhole: aspectRatio > WIDEST_CROP };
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
  above: { gap: space.sm },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: space.sm, paddingTop: space.lg },
  framed: { flex: 1, marginLeft: space.lg, borderRadius: radius.lg, overflow: 'hidden' },
  choices: { gap: space.lg },
  half: { flex: 1 },
});
