import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { color, radius, space } from '@/foundation/theme/tokens';

interface ListActionProps {
  icon: IconName;
  title: string;
  isApplied?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** "Sort" or "Filter" in a bar, with a dot while it is applied. */
export function ListAction({
  icon,
  title,
  isApplied = false,
  disabled = false,
  onPress,
}: ListActionProps) {
  return (
    <Touchable
      label={isApplied ? `${title}, applied` : title}
      disabled={disabled}
      style={[styles.action, disabled && styles.disabled]}
      onPress={() => onPress()}
    >
      <Icon name={icon} size={20} />
      <Text variant="bodyStrong">{title}</Text>
      {isApplied && <View style={styles.dot} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  action: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
  },
  disabled: { opacity: 0.4 },
  dot: { width: 6, height: 6, borderRadius: radius.pill, backgroundColor: color.accent },
});
