/*
 * Turns specification groups into tables, one below the other. The outer component spaces the
 * groups, and the inner one draws an optional heading and a card of rows for each.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import type { ProductSpecificationGroup } from '@/foundation/records/common';
import { color, space } from '@/foundation/theme/tokens';

interface SpecificationsProps {
  specifications: ProductSpecificationGroup[];
}

/** One titled table of attributes and values for each group. */
export function ProductSpecificationsWidget({ specifications }: SpecificationsProps) {
  // Positions serve as keys because nothing here requires categories or attribute names to be
  // unique.
  return (
    <View style={styles.tables}>
      {specifications.map((group, position) => (
        <ProductSpecificationsTableWidget key={position} {...group} />
      ))}
    </View>
  );
}

/**
 * Heading and card are left out independently of each other. A missing featureItems compares as
 * false, and the comparison also keeps a bare 0 from being rendered for an empty list. Within an
 * item, key is the attribute's name, not React's key. Shading starts at the second row, position
 * 1.
 */
function ProductSpecificationsTableWidget({ category, featureItems }: ProductSpecificationGroup) {
  return (
    <View style={styles.table}>
      {category ? (
        <Text role="heading" level={3} variant="overline" tone="secondary">
          {category}
        </Text>
      ) : null}
      {featureItems?.length > 0 && (
        <Card flush>
          {featureItems.map(({ key, value }, position) => (
            <View accessible key={position} style={[styles.row, position % 2 === 1 && styles.odd]}>
              <Text tone="secondary" style={styles.cell}>
                {key}
              </Text>
              <Text align="right" style={styles.cell}>
                {value}
              </Text>
            </View>
          ))}
        </Card>
      )}
    </View>
  );
}

/**
 * Both cells may shrink, so a long name or value wraps inside the row.
 */
const styles = StyleSheet.create({
  tables: { gap: space.lg },
  table: { gap: space.sm },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space.lg, padding: space.md },
  odd: { backgroundColor: color.page },
  cell: { flexShrink: 1 },
});
