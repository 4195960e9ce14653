/* The measures of a list of product cards, and its skeleton. */
import { StyleSheet, View } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { space } from '@/foundation/theme/tokens';
import { ROW_PICTURE } from './ProductTile';

export type Layout = 'grid' | 'list';

/**
 * These keys are the values of Layout, so a new layout needs a count here and a cell style of the
 * same name in styles.
 */
export const PHONE_COLUMNS = { grid: 2, list: 1 };

const SKELETON_ROWS = 4;

/**
 * Draws columns times rows, so that the last row is full: 2 columns give 8 cells, each 50% wide.
 */
export function ListSkeleton({ layout }: { layout: Layout }) {
  const columns = useColumns(PHONE_COLUMNS[layout]);
  const isRow = layout === 'list';
  return (
    <Skeleton style={[gridStyles.grid, styles.skeleton]}>
      {Array.from({ length: columns * SKELETON_ROWS }, (_, place) => (
        <View key={place} style={[gridStyles.cell, styles[layout], { width: `${100 / columns}%` }]}>
          <Bone aspectRatio={1} width={isRow ? ROW_PICTURE : '100%'} />
          <View style={styles.lines}>
            <Bone width="90%" />
            <Bone width="65%" />
            <Bone width="35%" />
          </View>
        </View>
      ))}
    </Skeleton>
  );
}

/**
 * Both sides of a cell get half a gap, so neighbours stand one whole gap apart. The grid takes the
 * same half off its own padding, which leaves the outer cards space.lg from the edge.
 */
const HALF_GAP = space.md / 2;

export const gridStyles = StyleSheet.create({
  grid: { paddingHorizontal: space.lg - HALF_GAP, paddingTop: space.xs },
  cell: { flexGrow: 1, paddingHorizontal: HALF_GAP, paddingBottom: space.xl },
});

const styles = StyleSheet.create({
  skeleton: { flexDirection: 'row', flexWrap: 'wrap' },
  grid: { gap: space.sm },
  list: { flexDirection: 'row', gap: space.md },
  lines: { flexGrow: 1, gap: space.sm, paddingVertical: space.xs },
});
