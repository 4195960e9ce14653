import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Touchable, type TouchableProps } from '@/components/basics/Touchable';
import { duration, entrance } from '@/foundation/theme/motion';
import { color } from '@/foundation/theme/tokens';

type CatcherProps = Pick<TouchableProps, 'onPress' | 'testID'>;

/** Dims the page and takes its touches. */
export function Backdrop({ onPress }: CatcherProps) {
  return (
    <Animated.View style={[styles.dim, entrance('fade', duration.brisk)]}>
      <TouchCatcher testID="backdrop" onPress={onPress} />
    </Animated.View>
  );
}

/** Fills its parent unseen. Screen readers and keyboards have other ways out. */
export function TouchCatcher(props: CatcherProps) {
  return (
    <Touchable
      role={undefined}
      accessible={false}
      tabIndex={-1}
      feedback="none"
      style={StyleSheet.absoluteFill}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  dim: { position: 'absolute', inset: 0, backgroundColor: color.scrim },
});
