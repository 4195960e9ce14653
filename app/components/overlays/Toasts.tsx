/*
 * Draws the app's passing messages in a layer that fills its parent: a plain toast above a column
 * of snackbars. The message store supplies both, and a change of navigation state has the old
 * page's messages dismissed. `Toasts` turns its measured height, the insets and the keyboard into
 * a `room`, within which the lowest snackbar works out how far to rise. Whatever stands lowest
 * deals with what is at the bottom of the screen, and the rest of the column stands on it. Both
 * kinds are drawn by `Announced`, which passes the text on for speaking and adds the entrance.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { latestTouch } from '@/components/basics/taps';
import { Text } from '@/components/basics/Text';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import {
  dismissMessagesOfLastPage,
  useShownMessage,
  useShownMessages,
  type ShownMessage,
} from '@/foundation/messages/messageStore';
import { navigationRef } from '@/foundation/navigation/navigationService';
import { entrance } from '@/foundation/theme/motion';
import { color, radius, shadow, size, space } from '@/foundation/theme/tokens';
import { useKeyboardHeight } from '@/platform/keyboard';
import { alertRole } from '@/platform/screenReader';
import { useBandsToKeepClear } from './KeepClear';
import { liftToClear, type Band } from './placement';

/** Keeps the tab bar and a page's main button in view under a plain toast. */
const BOTTOM_BAR_CLEARANCE = 72;

/** A button reaches at most this far from the place where it was tapped. */
const BUTTON_REACH = 48;

const ONE_LINE_HEIGHT = 48;

/** The passing messages. They lie over everything and let touches through. */
export function Toasts() {
  const insets = useSafeAreaInsets();
  const keyboardHeight = useKeyboardHeight();
  const margins = {
    paddingTop: insets.top + space.sm,
    paddingBottom: Math.max(insets.bottom, keyboardHeight) + space.md,
  };
  // Zero until the first layout. `room` then ends above its own top, for which `liftToClear` gives
  // 0, so nothing rises before the real height is known.
  const [height, setHeight] = useState(0);
  const room = { top: margins.paddingTop, bottom: height - margins.paddingBottom };
  // Snackbars without text are dropped here, so they can't count as the lowest. Returning the
  // message or an empty array also narrows the type to what `Snackbar` takes.
  const snackbars = useShownMessages().flatMap((message) =>
    message.form === 'snackbar' && message.text ? message : [],
  );
  useEffect(() => navigationRef.addListener('state', dismissMessagesOfLastPage), []);

  return (
    <View style={styles.layer} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <View style={[styles.column, margins]}>
        <PlainToast isLowest={snackbars.length === 0} />
        {snackbars.map((snackbar, index) => (
          <Snackbar
            key={snackbar.id}
            snackbar={snackbar}
            room={room}
            isLowest={index === snackbars.length - 1}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * Fills the height that the snackbars leave, so a centred toast stands in the middle of that
 * remainder. The clearance applies to a centred toast too: 72 of padding below moves its middle up
 * by 36.
 */
function PlainToast({ isLowest }: { isLowest: boolean }) {
  const toast = useShownMessage('plainToast');
  return (
    <View
      style={[
        styles.middle,
        isLowest && styles.aboveBars,
        toast?.position === 'center' && styles.centred,
      ]}
    >
      {toast && (
        <Announced key={toast.id} message={toast} from="pop" style={[styles.dark, styles.plain]}>
          <Text tone="inverse" align="center">
            {toast.text}
          </Text>
        </Announced>
      )}
    </View>
  );
}

interface SnackbarProps {
  snackbar: ShownMessage<'snackbar'>;
  room: Band;
  isLowest: boolean;
}

/** Stands as low as it can without covering the last tap or what is marked with `KeepClear`. */
function Snackbar({ snackbar, room, isLowest }: SnackbarProps) {
  // `latestTouch` is passed as an initialiser, so it runs once, on mounting. Later taps don't move
  // a snackbar that is already showing.
  const [tap] = useState(latestTouch);
  // A guess until the first layout, right for a message of one line. The measured height leaves
  // out the margin, so lifting the snackbar doesn't set off another measurement.
  const [height, setHeight] = useState(ONE_LINE_HEIGHT);
  const marked = useBandsToKeepClear(room.bottom);
  const tapped = tap ? [{ top: tap.y - BUTTON_REACH, bottom: tap.y + BUTTON_REACH }] : [];
  // The margin of the lowest snackbar carries the whole column up, so the others need none. With a
  // room from 8 to 556, a height of 48 and a tap at 540, the band is 492 to 588 and the lift is
  // 70: the snackbar ends 6 above the band.
  const marginBottom = isLowest ? liftToClear([...marked, ...tapped], height, room) : 0;

  return (
    <Announced
      message={snackbar}
      from="rise"
      style={[styles.dark, { marginBottom }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <Text tone="inverse" numberOfLines={snackbar.maxLines}>
        {snackbar.text}
      </Text>
    </Announced>
  );
}

interface AnnouncedProps extends Pick<ViewProps, 'onLayout'> {
  message: ShownMessage<'plainToast' | 'snackbar'>;
  from: Parameters<typeof entrance>[0];
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Announced({ message, from, style, onLayout, children }: AnnouncedProps) {
  // A silent message is still drawn, but its text is withheld from the announcement.
  useAnnouncement(message.isSilent ? undefined : message.text);

  return (
    <Animated.View
      role={alertRole}
      testID="message"
      style={[style, entrance(from)]}
      onLayout={onLayout}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, alignItems: 'center', pointerEvents: 'none' },
  column: {
    flex: 1,
    width: '100%',
    maxWidth: size.column,
    gap: space.sm,
    paddingHorizontal: space.md,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  aboveBars: { paddingBottom: BOTTOM_BAR_CLEARANCE },
  centred: { justifyContent: 'center' },
  dark: {
    paddingHorizontal: space.lg,
    paddingVertical: 14,
    borderRadius: radius.lg,
    backgroundColor: color.ink,
    ...shadow.floating,
  },
  plain: { maxWidth: '90%', paddingVertical: 10, borderRadius: radius.xl },
});
