import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { size, space } from '@/foundation/theme/tokens';

interface SuggestionRowProps {
  icon: 'history' | 'search';
  text: string;
  onPress: () => void;
}

/** A recent search or a suggestion under a search bar. */
export function SuggestionRow({ icon, text, onPress }: SuggestionRowProps) {
  return (
    <SearchRow onPress={onPress}>
      <Icon name={icon} size={18} tone="secondary" />
      <Text numberOfLines={2} style={styles.text}>
        {text}
      </Text>
      <Icon name="forward" size={16} tone="muted" />
    </SearchRow>
  );
}

export function SearchRow({ onPress, children }: { onPress: () => void; children: ReactNode }) {
  return (
    <Touchable feedback="highlight" style={styles.row} onPress={onPress}>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
  },
  text: { flex: 1 },
});
