import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { startLiveChat } from '@/foundation/support/liveChat';
import { glide } from '@/foundation/theme/motion';
import { color, radius, shadow, size, space } from '@/foundation/theme/tokens';
import { liveChat } from '@/platform/liveChat/liveChat';
import { outOfReach } from '@/platform/outOfReach';

/** What it covers at the bottom of its container, margins included. */
export const CHAT_BUTTON_ROOM = size.touch + 2 * space.lg;

/** Floats over the bottom right corner of its container, unless it `isAway`. */
export function StartSalesforceChat({ isAway = false }: { isAway?: boolean }) {
  if (!liveChat) return null;
  return (
    <Animated.View
      style={[styles.corner, isAway ? styles.away : styles.shown, glide('opacity', 'transform')]}
      {...outOfReach(isAway)}
    >
      <Touchable label="Chat with us" feedback="sink" onPress={startLiveChat} style={styles.button}>
        <Icon name="chatDots" size={20} tone="inverse" />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: space.lg, bottom: space.lg },
  shown: { opacity: 1, transform: [{ scale: 1 }] },
  away: { opacity: 0, transform: [{ scale: 0.8 }], pointerEvents: 'none' },
  button: {
    width: size.touch,
    height: size.touch,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.ink,
    ...shadow.floating,
  },
});
