import { useDrawerStatus } from '@react-navigation/drawer';
import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type HostInstance } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { takeScreenReaderFocus } from '@/platform/screenReader';

interface GreetingProps {
  name: string;
  /** Shows the name's first letter in place of the figure. */
  monogram?: boolean;
  /** At the right. */
  children: ReactNode;
}

export function Greeting({ name, monogram, children }: GreetingProps) {
  const { localize } = useLocalization();
  const [initial] = name;
  const heading = useRef<HostInstance>(null);
  const isMenuOpen = useDrawerStatus() === 'open';
  useEffect(() => (isMenuOpen ? takeScreenReaderFocus(heading.current) : undefined), [isMenuOpen]);

  return (
    <View style={styles.row}>
      <View aria-hidden style={[styles.avatar, monogram && styles.known]}>
        {monogram && initial ? (
          <Text variant="section" tone="inverse">
            {initial.toUpperCase()}
          </Text>
        ) : (
          <Icon name="user" size={22} tone={monogram ? 'inverse' : 'secondary'} />
        )}
      </View>
      <Text ref={heading} role="heading" variant="section" numberOfLines={1} style={styles.words}>
        {`${localize.hello}, ${name}`}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, padding: space.lg },
  avatar: {
    width: size.touch,
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  known: { backgroundColor: color.ink },
  words: { flex: 1 },
});
