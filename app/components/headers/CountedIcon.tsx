/*
 * Wraps an icon button and lays a number over its top right corner, adding the same count to the
 * label for screen readers.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { IconButton, type IconButtonProps } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { countOf } from '@/foundation/text';
import { entrance } from '@/foundation/theme/motion';
import { color, radius, space } from '@/foundation/theme/tokens';

/** An icon with a badge, which shows while there is something to count. */
export function CountedIcon({ count, label, ...icon }: IconButtonProps & { count: number }) {
  // Written as a negation so that NaN, like zero or less, gives the plain icon.
  if (!(count > 0)) return <IconButton label={label} {...icon} />;
  // The count is also the key of the badge: a new number mounts a new badge, which plays the
  // entrance again.
  return (
    <IconButton label={`${label}, ${countOf(count, 'item')}`} {...icon}>
      <View style={styles.corner}>
        <Animated.View key={count} style={[styles.badge, entrance('pop')]}>
          <Text variant="fineStrong" tone="inverse" numberOfLines={1} tabular>
            {count}
          </Text>
        </Animated.View>
      </View>
    </IconButton>
  );
}

/**
 * The corner spans the button and aligns to its end, so a longer number grows to the left.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 1, left: 0, right: 0, alignItems: 'flex-end' },
  badge: {
    minWidth: 19,
    height: 19,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderWidth: 1.5,
    borderColor: color.surface,
    borderRadius: radius.pill,
    backgroundColor: color.danger,
  },
});
