import { ActivityIndicator, StyleSheet } from 'react-native';
import { color, space } from '@/foundation/theme/tokens';

/** Waiting that blocks nothing: the end of a list that grows, or with `fill` a whole area. */
export function Spinner({ fill = false }: { fill?: boolean }) {
  return (
    <ActivityIndicator
      accessible
      role="progressbar"
      aria-label="Loading"
      size={fill ? 'large' : 'small'}
      color={color.accent}
      style={[styles.spinner, fill && styles.fill]}
    />
  );
}

const styles = StyleSheet.create({ spinner: { padding: space.lg }, fill: { flexGrow: 1 } });
