import { useRef, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { FIELD_INSET } from './FieldFrame';

/** Callers add fields of their own, and get the whole record back. */
export interface AutoCompleteSerachItem {
  text: string;
  /** Stands before the text, like a flag. */
  mark?: ReactNode;
}

interface ChoiceListProps<Item> extends ScrollViewProps {
  items: readonly Item[];
  chosenText?: string;
  /** It has opened over the page: the screen reader goes to the chosen item, or else the first. */
  isMenu?: boolean;
  onChoose?: (item: Item) => void;
}

/** Opens at the chosen item. */
export function ChoiceList<Item extends AutoCompleteSerachItem>({
  items,
  chosenText,
  isMenu,
  onChoose,
  style,
  ...scrolling
}: ChoiceListProps<Item>) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const chosen = items.findIndex(({ text }) => text === chosenText);
  return (
    <ScrollView
      ref={list}
      role="menu"
      bounces={false}
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      style={[styles.list, style]}
      contentContainerStyle={styles.rows}
      {...scrolling}
    >
      {items.map((item, index) => (
        <Touchable
          key={index}
          ref={isMenu && index === Math.max(chosen, 0) ? takeScreenReaderFocus : undefined}
          role="menuitem"
          aria-selected={index === chosen}
          // On the way to the next field, the Tab key leaves suggestions out. ArrowDown leads to them.
          tabIndex={isMenu ? 0 : -1}
          feedback="highlight"
          // Suggestions can come while the finger is on its way to the next field.
          actsOn={isMenu ? undefined : { id: item.text }}
          awaited
          style={styles.row}
          onLayout={({ nativeEvent: { layout } }) => {
            if (index === chosen) list.current?.scrollTo({ y: layout.y, animated: false });
          }}
          onPress={() => onChoose?.(item)}
        >
          {item.mark}
          <Text
            variant={index === chosen ? 'bodyStrong' : 'body'}
            numberOfLines={2}
            style={styles.text}
          >
            {item.text}
          </Text>
          {index === chosen && <Icon name="check" size={16} />}
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.md,
    backgroundColor: color.surface,
  },
  rows: { flexGrow: 1 },
  row: {
    flexGrow: 1,
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: FIELD_INSET,
    paddingVertical: space.sm,
  },
  text: { flexGrow: 1, flexShrink: 1 },
});
