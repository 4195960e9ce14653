import { StyleSheet } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { startLiveChat } from '@/foundation/support/liveChat';
import { color, shadow } from '@/foundation/theme/tokens';
import { liveChat } from '@/platform/liveChat/liveChat';

/** Floats over the bottom right corner of its container. */
export function StartSalesforceChat() {
  if (!liveChat) return null;
  return (
    <Touchable label="Chat with us" feedback="sink" onPress={startLiveChat} style={styles.button}>
      <Icon name="chatDots" tone="inverse" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 20,
    width: 50,
    height: 50,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.ink,
    ...shadow.floating,
  },
});
