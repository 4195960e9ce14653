import { useLayoutEffect, useRef, useState, type ReactNode, type RefObject } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';
import { TouchCatcher } from './Backdrop';
import { Overlay } from './Overlay';
import { placeBeside, type Frame, type Size } from './placement';

interface PopoverProps {
  open: boolean;
  /** The view that it stands next to. */
  anchor: RefObject<ViewInstance | null>;
  /** A tap outside or the back key. Without this it is a hint, and the page stays usable. */
  onClose?: () => void;
  /** As wide as its anchor, like the list of a drop-down field. */
  matchWidth?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Popover({ open, onClose, ...props }: PopoverProps) {
  if (!open) return null;
  return (
    <Overlay kind={onClose ? 'modal' : 'hint'} onBack={onClose}>
      {onClose && <TouchCatcher onPress={() => onClose()} />}
      <Bubble {...props} />
    </Overlay>
  );
}

function Bubble({ anchor, matchWidth, style, children }: Omit<PopoverProps, 'open' | 'onClose'>) {
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const stage = useRef<ViewInstance>(null);
  const [anchorFrame, setAnchorFrame] = useState<Frame>();
  const [ownSize, setOwnSize] = useState<Size>();

  // Measured against the layer: on Android the window's origin can lie under the status bar.
  useLayoutEffect(() => {
    stage.current?.measureInWindow((left, top) =>
      anchor.current?.measureInWindow((x, y, width, height) =>
        setAnchorFrame({ x: x - left, y: y - top, width, height }),
      ),
    );
  }, [anchor, window]);

  const room = {
    x: space.sm,
    y: insets.top + space.sm,
    width: window.width - 2 * space.sm,
    height: window.height - insets.top - insets.bottom - 2 * space.sm,
  };
  const place = anchorFrame && ownSize ? placeBeside(anchorFrame, ownSize, room) : styles.unplaced;

  return (
    <View ref={stage} collapsable={false} style={styles.stage}>
      <View
        onLayout={({ nativeEvent }) => setOwnSize(nativeEvent.layout)}
        style={[
          styles.bubble,
          { maxWidth: room.width },
          matchWidth && { minWidth: anchorFrame?.width },
          style,
          place,
        ]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, pointerEvents: 'box-none' },
  bubble: {
    position: 'absolute',
    borderRadius: radius.md,
    backgroundColor: color.surface,
    ...shadow.floating,
  },
  unplaced: { opacity: 0 },
});
