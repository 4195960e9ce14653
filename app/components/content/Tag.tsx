import { StyleSheet, View, type ViewProps } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { color, radius, space } from '@/foundation/theme/tokens';

const LOOKS = {
  neutral: { tone: 'secondary', fill: color.fill },
  accent: { tone: 'link', fill: color.accentTint },
  success: { tone: 'success', fill: color.successTint },
  danger: { tone: 'danger', fill: color.dangerTint },
  gold: { tone: 'ink', fill: color.goldTint },
  ink: { tone: 'inverse', fill: color.ink },
  live: { tone: 'inverse', fill: color.danger },
} as const;

interface TagProps extends Pick<ViewProps, 'style'> {
  title: string;
  /** `ink` and `live` are opaque, and so the ones to lay over a picture. */
  look?: keyof typeof LOOKS;
  icon?: IconName;
}

/** A small label that can't be pressed: a status, a badge, a saving. */
export function Tag({ title, look = 'neutral', icon, style }: TagProps) {
  const { tone, fill } = LOOKS[look];
  return (
    <View style={[styles.tag, { backgroundColor: fill }, style]}>
      {icon && <Icon name={icon} size={12} tone={tone} strokeWidth={2.2} />}
      <Text variant="overline" tone={tone} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.sm,
    paddingVertical: space.xs,
    borderRadius: radius.sm,
  },
  title: { flexShrink: 1, letterSpacing: 0.2 },
});
