import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColumns } from '@/components/basics/Screen';
import { space } from '@/foundation/theme/tokens';

interface GridProps<Item> {
  items: readonly Item[];
  /** On a phone. A tablet has twice as many. */
  columns: number;
  gap?: number;
  renderItem: (item: Item, index: number) => ReactNode;
}

/** The tiles of a row share its width, also those of a last row that is not full. */
export function Grid<Item>({ items, columns, gap = space.md, renderItem }: GridProps<Item>) {
  const perRow = useColumns(columns);
  const rowStarts = Array.from(
    { length: Math.ceil(items.length / perRow) },
    (_, row) => row * perRow,
  );

  return (
    <View role="list" style={[styles.grid, { gap }]}>
      {rowStarts.map((start) => (
        <View key={start} testID="grid-row" style={[styles.row, { gap }]}>
          {items.slice(start, start + perRow).map((item, column) => (
            <View key={column} role="listitem" style={styles.cell}>
              {renderItem(item, start + column)}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { marginHorizontal: space.lg },
  row: { flexDirection: 'row' },
  cell: { flex: 1 },
});
