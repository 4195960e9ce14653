/*
 * Lays out rows in one flush card under a title. Each row after the first brings its own inset
 * divider, so callers pass plain rows and no separators.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Block } from '@/components/content/Block';
import { List } from '@/components/content/List';
import { space } from '@/foundation/theme/tokens';

/** A heading over a card of rows, with hairlines between them. */
export function RowGroup({ title, children }: { title: string; children: ReactNode }) {
  // `Children.map` does not look inside fragments: rows wrapped in one fragment count as a single
  // row and get no divider between them.
  return (
    <Block title={title} style={styles.group}>
      <Card flush>
        <List>
          {Children.map(children, (row, index) => (
            <>
              {index > 0 && <Divider style={styles.divider} />}
              {row}
            </>
          ))}
        </List>
      </Card>
    </Block>
  );
}

const styles = StyleSheet.create({
  group: { marginBottom: space.sm },
  divider: { marginHorizontal: space.lg },
});
