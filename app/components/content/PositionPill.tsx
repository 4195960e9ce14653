import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { KeepClear } from '@/components/overlays/KeepClear';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';

const STAYS_MS = 2000;

const SEEN = {
  // Low enough for a review that is longer than the screen.
  itemVisiblePercentThreshold: 30,
  // By default, no row of a quick fling stays in view for long enough to be counted.
  minimumViewTime: 50,
};

/**
 * Shows a list's pill while the list scrolls and shortly after, if there is much to scroll. `seen`
 * counts the rows up to the last that the shopper has in view.
 */
export function usePillWhileScrolling() {
  const [seen, setSeen] = useState(1);
  const [isShown, setIsShown] = useState(false);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hiding.current), []);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isLong = contentSize.height > 2 * layoutMeasurement.height;
    clearTimeout(hiding.current);
    setIsShown(isLong && contentOffset.y > 0);
    hiding.current = setTimeout(() => setIsShown(false), STAYS_MS);
  }

  function onViewableItemsChanged({
    viewableItems,
  }: {
    viewableItems: { index: number | null }[];
  }) {
    const last = Math.max(...viewableItems.map(({ index }) => index ?? -1));
    if (last >= 0) setSeen(last + 1);
  }

  return {
    isShown,
    seen,
    listProps: { onScroll, viewabilityConfig: SEEN, onViewableItemsChanged },
  };
}

interface PositionPillProps {
  seen: number;
  /** 0 where the back end has named none. */
  total: number;
  /** Without it the pill only counts, and touches pass through it. */
  onPress?: () => void;
}

/** Floats over the foot of a list: how far the shopper has come, and the way back up. */
export function PositionPill({ seen, total, onPress }: PositionPillProps) {
  const count = (
    <Text variant="captionStrong" tone="inverse" tabular>
      {total > 0 ? `${seen}/${total}` : seen}
    </Text>
  );
  if (!onPress)
    return (
      <View style={[styles.pill, styles.inert]}>
        <KeepClear />
        {count}
      </View>
    );
  return (
    <Touchable
      label={`Back to top, ${total > 0 ? `${seen} of ${total}` : seen} seen`}
      feedback="sink"
      hitSlop={space.sm}
      style={styles.pill}
      onPress={onPress}
    >
      <KeepClear />
      <Icon name="arrowUp" size={14} tone="inverse" />
      {count}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    bottom: space.md,
    alignSelf: 'center',
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: color.ink,
    ...shadow.floating,
  },
  inert: { pointerEvents: 'none' },
});
