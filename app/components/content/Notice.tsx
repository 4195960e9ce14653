import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { PageTitle } from '@/components/basics/PageTitle';
import { Text } from '@/components/basics/Text';
import { color, radius, space } from '@/foundation/theme/tokens';

export interface NoticeProps {
  icon?: IconName;
  /** One of the packaged drawings, in place of an icon. */
  illustration?: ReactNode;
  tone?: 'accent' | 'success' | 'danger' | 'gold';
  title?: string | null;
  /** It is the main heading of its page. */
  isPageTitle?: boolean;
  message?: string | null;
}

/** An emblem over a centred title and message: the heart of dialogs, message sheets and empty pages. */
export function Notice({
  icon,
  illustration,
  tone = 'accent',
  title,
  isPageTitle,
  message,
}: NoticeProps) {
  const Heading = isPageTitle ? PageTitle : Text;
  return (
    <View style={styles.notice}>
      {illustration ? <View aria-hidden>{illustration}</View> : null}
      {icon && (
        <View style={[styles.emblem, { backgroundColor: color[`${tone}Tint`] }]}>
          <Icon name={icon} tone={tone} size={32} strokeWidth={1.4} />
        </View>
      )}
      {title ? (
        <Heading role="heading" variant="section" align="center" style={styles.words}>
          {title}
        </Heading>
      ) : null}
      {message ? (
        <Text tone="secondary" align="center" style={styles.words}>
          {message}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space.sm },
  emblem: { padding: 20, marginBottom: space.sm, borderRadius: radius.pill },
  words: { maxWidth: '100%' },
});
