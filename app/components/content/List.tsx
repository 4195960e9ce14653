import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Tells screen readers that its children are the items of a list. It leaves their layout alone. */
export function List({ children }: { children: ReactNode }) {
  const items = Children.toArray(children);
  if (items.length === 0) return null;
  return (
    <View role="list" style={styles.noBox}>
      {Children.map(items, (item) => (
        <View role="listitem" style={styles.noBox}>
          {item}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ noBox: { display: 'contents' } });
