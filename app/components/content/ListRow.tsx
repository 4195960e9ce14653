import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable, type TouchableProps } from '@/components/basics/Touchable';
import { space, type TextVariant, type Tone } from '@/foundation/theme/tokens';

export interface ListRowProps extends Omit<TouchableProps, 'children' | 'onPress'> {
  title: string;
  titleVariant?: TextVariant;
  /** A second, quieter line. */
  detail?: string;
  icon?: IconName;
  tone?: Tone;
  /** In place of the chevron. */
  trailing?: ReactNode;
  onPress: () => void;
}

/** A row of a menu, which leads somewhere. It brings the page's side margins. */
export function ListRow({
  title,
  titleVariant,
  detail,
  icon,
  tone,
  trailing,
  style,
  onPress,
  ...props
}: ListRowProps) {
  return (
    <Touchable
      feedback="highlight"
      style={[styles.row, style]}
      onPress={() => onPress()}
      {...props}
    >
      {icon && <Icon name={icon} size={22} tone={tone} />}
      <View style={styles.words}>
        <Text variant={titleVariant} tone={tone}>
          {title}
        </Text>
        {detail ? (
          <Text variant="caption" tone="secondary">
            {detail}
          </Text>
        ) : null}
      </View>
      {trailing === undefined ? <Icon name="chevronRight" size={18} tone="muted" /> : trailing}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
  },
  words: { flex: 1, minWidth: 48 },
});
