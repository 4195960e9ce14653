/*
 * Draws a pill-shaped button around a one-line title, with an optional icon at either end. It
 * keeps no state: the parent passes `selected` and changes it in answer to `onPress`. `role`
 * decides how the selection is told to screen readers, while the colours follow `selected`
 * whatever the role is.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable, type TouchableProps } from '@/components/basics/Touchable';
import { color, radius, space } from '@/foundation/theme/tokens';

interface ChipProps extends Pick<TouchableProps, 'label' | 'disabled' | 'style'> {
  title: string;
  /** A `button` does something; the others are one of a set and tell whether they are selected. */
  role?: 'button' | 'radio' | 'checkbox' | 'tab';
  /**
   * With the default `button` role this changes only the colours, because neither aria attribute
   * is set for it.
   */
  selected?: boolean;
  icon?: IconName;
  iconEnd?: IconName;
  onPress: () => void;
}

/** A pill to press: a filter, a size, a recent search. */
export function Chip({
  title,
  role = 'button',
  selected = false,
  icon,
  iconEnd,
  style,
  onPress,
  ...props
}: ChipProps) {
  // Title and icons share this tone, since a selected chip is filled with the ink colour and ink
  // on ink could not be read.
  const tone = selected ? 'inverse' : 'ink';
  return (
    <Touchable
      role={role}
      aria-checked={role === 'radio' || role === 'checkbox' ? selected : undefined}
      aria-selected={role === 'tab' ? selected : undefined}
      feedback="sink"
      hitSlop={space.xs}
      style={[styles.chip, selected && styles.selected, props.disabled && styles.disabled, style]}
      onPress={() => onPress()}
      {...props}
    >
      {icon && <Icon name={icon} size={16} tone={tone} />}
      <Text variant="captionStrong" tone={tone} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {iconEnd && <Icon name={iconEnd} size={14} tone={tone} />}
    </Touchable>
  );
}

/**
 * Later entries win in the style list: `selected` overrides the border and fill of `chip`, and the
 * caller's `style` overrides them all. `title` may shrink, so a long one is cut off within
 * `maxWidth` and doesn't push the icons out.
 */
const styles = StyleSheet.create({
  chip: {
    height: 36,
    minWidth: 44,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.pill,
    backgroundColor: color.surface,
  },
  selected: { borderColor: color.ink, backgroundColor: color.ink },
  disabled: { opacity: 0.4 },
  title: { flexShrink: 1 },
});
