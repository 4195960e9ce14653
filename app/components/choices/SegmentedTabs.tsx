/*
 * Lays out a row of tabs in a pill-shaped track, where the selected one is filled with ink.
 * Neither component knows which tab is selected: the parent gives each tab its `selected` flag and
 * changes it on `onPress`. The row adds the tab list role and the track, and the tabs share its
 * width equally.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { color, radius, space } from '@/foundation/theme/tokens';

/** Switches between the two or three views of a page. Its children are `SegmentedTab`s. */
export function SegmentedTabs({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  return (
    <View role="tablist" style={[styles.tabs, style]}>
      {children}
    </View>
  );
}

interface SegmentedTabProps {
  title: string;
  /** Shown in a badge, also if there are none. */
  count?: number;
  /**
   * Nothing here makes sure that exactly one tab is selected; the parent has to see to that.
   */
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The count is compared with undefined, not tested for truth, so 0 still gets a badge. A title
 * "Open" with count 0 is named "Open, 0" for screen readers, and without a count just "Open".
 */
export function SegmentedTab({ title, count, selected, disabled, onPress }: SegmentedTabProps) {
  // Used only while the tab isn't selected. A tab that is both selected and disabled keeps the
  // inverse tone, as it still lies on the ink fill.
  const unselectedTone = disabled ? 'muted' : 'ink';
  return (
    <Touchable
      role="tab"
      label={count === undefined ? title : `${title}, ${count}`}
      aria-selected={selected}
      disabled={disabled}
      hitSlop={space.xs}
      style={[styles.tab, selected && styles.selected]}
      onPress={() => onPress()}
    >
      <Text
        variant="bodyStrong"
        tone={selected ? 'inverse' : unselectedTone}
        numberOfLines={1}
        style={styles.title}
      >
        {title}
      </Text>
      {count !== undefined && (
        <View style={[styles.badge, selected && styles.badgeOnSelected]}>
          <Text variant="fineStrong" tone={selected ? 'danger' : 'inverse'} align="center">
            {count}
          </Text>
        </View>
      )}
    </Touchable>
  );
}

/**
 * `badgeOnSelected` comes after `badge` and swaps its colours along with the text tone: a light
 * badge with red figures on the selected tab, a red badge with light figures on the others.
 */
const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    padding: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  tab: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    paddingHorizontal: space.sm,
    borderRadius: radius.pill,
  },
  selected: { backgroundColor: color.ink },
  title: { flexShrink: 1 },
  badge: {
    minWidth: 18,
    paddingHorizontal: space.xs,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: color.danger,
  },
  badgeOnSelected: { backgroundColor: color.surface },
});
