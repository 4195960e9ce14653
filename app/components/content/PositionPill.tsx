import { StyleSheet } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { KeepClear } from '@/components/overlays/KeepClear';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';

interface PositionPillProps {
  seen: number;
  total: number;
  onPress: () => void;
}

/** Floats over the foot of a list: how far the shopper has come, and the way back up. */
export function PositionPill({ seen, total, onPress }: PositionPillProps) {
  return (
    <Touchable
      label={`Back to top, ${seen} of ${total} seen`}
      feedback="sink"
      hitSlop={space.sm}
      style={styles.pill}
      onPress={onPress}
    >
      <KeepClear />
      <Icon name="arrowUp" size={14} tone="inverse" />
      <Text variant="captionStrong" tone="inverse" tabular>
        {`${seen}/${total}`}
      </Text>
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
});
