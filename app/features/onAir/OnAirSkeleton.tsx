/*
 * Draws the placeholder of the on-air card from bones: a square picture beside three lines of
 * text, with two bars below them.
 */
import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { radius, size, space } from '@/foundation/theme/tokens';

/**
 * One constant gives the picture bone both its width and its height, so it stays square.
 */
export const CARD_PICTURE_SIZE = 140;

/** The shape of the home card. It imports nothing else of this feature, which Home loads later. */
export function OnAirSkeleton() {
  return (
    <Skeleton style={styles.card}>
      <View style={styles.row}>
        <Bone width={CARD_PICTURE_SIZE} height={CARD_PICTURE_SIZE} />
        <View style={styles.lines}>
          <Bone />
          <Bone width="70%" />
          <Bone width="40%" />
        </View>
      </View>
      <Bone height={size.touch} radius={radius.md} />
      <Bone height={48} radius={radius.md} />
    </Skeleton>
  );
}

/**
 * `lines` takes the width that the picture leaves, and the percentages of its bones are shares of
 * that.
 */
const styles = StyleSheet.create({
  card: { gap: space.md, marginHorizontal: space.lg },
  row: { flexDirection: 'row', gap: space.md },
  lines: { flex: 1, gap: space.md, paddingTop: space.xs },
});
