import { StyleSheet, View, type ViewProps } from 'react-native';
import { color, radius, space } from '@/foundation/theme/tokens';

interface CardProps extends ViewProps {
  /** A tinted panel in place of a white one with an outline. */
  tinted?: boolean;
  /** No padding, for rows and pictures that reach the edges. */
  flush?: boolean;
}

export function Card({ tinted, flush, style, ...props }: CardProps) {
  return (
    <View
      style={[
        styles.card,
        tinted ? styles.tinted : styles.outlined,
        !flush && styles.padded,
        style,
      ]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.lg, overflow: 'hidden' },
  outlined: { backgroundColor: color.surface, borderWidth: 1, borderColor: color.line },
  tinted: { backgroundColor: color.accentTint },
  padded: { padding: space.lg, gap: space.md },
});
