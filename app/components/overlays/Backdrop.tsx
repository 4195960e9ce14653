import { Pressable, StyleSheet, type PressableProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { shouldDropPress } from '@/components/basics/tapGuard';
import { duration, entrance } from '@/foundation/theme/motion';
import { color } from '@/foundation/theme/tokens';

type CatcherProps = Pick<PressableProps, 'onPress' | 'testID'>;

/** Dims the page and takes its touches. */
export function Backdrop({ onPress }: CatcherProps) {
  return (
    <Animated.View style={[styles.dim, entrance('fade', duration.brisk)]}>
      <TouchCatcher testID="backdrop" onPress={onPress} />
    </Animated.View>
  );
}

/** Fills its parent unseen. Screen readers and keyboards have other ways out. */
export function TouchCatcher({ onPress, testID }: CatcherProps) {
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={StyleSheet.absoluteFill}
      testID={testID}
      onPress={(event) => shouldDropPress() || onPress?.(event)}
    />
  );
}

const styles = StyleSheet.create({
  dim: { position: 'absolute', inset: 0, backgroundColor: color.scrim },
});
