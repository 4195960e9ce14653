import { StyleSheet, View } from 'react-native';
import { RetryButton } from '@/components/buttons/RetryButton';
import { space } from '@/foundation/theme/tokens';
import { Spinner } from './Spinner';

interface ListEndProps {
  isLoading: boolean;
  /** Given when the next page has failed to come. */
  onRetry?: () => void;
}

/** Always equally high, so that nothing jumps, and high enough to clear the pill and a snackbar. */
export function ListEnd({ isLoading, onRetry }: ListEndProps) {
  return (
    <View style={styles.end}>
      {isLoading && <Spinner />}
      {onRetry && <RetryButton variant="quiet" size="medium" icon="refresh" onPress={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({ end: { height: 3 * space.huge, alignItems: 'center' } });
