import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/basics/Icon';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { dismissMessage, useShownMessage } from '@/foundation/messages/messageStore';
import { entrance } from '@/foundation/theme/motion';
import { color, radius, shadow, size, space } from '@/foundation/theme/tokens';

/** Keeps the tab bar and a page's main button in view under a snackbar. */
const BOTTOM_BAR_CLEARANCE = 84;

const TOAST_LOOKS = {
  error: { icon: 'alert', tone: 'danger' },
  success: { icon: 'checkCircle', tone: 'success' },
  info: { icon: 'info', tone: 'accent' },
} as const;

/** The passing messages. They lie over everything and let touches through. */
export function Toasts() {
  const insets = useSafeAreaInsets();
  const keyboardHeight = useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
  const margins = {
    paddingTop: insets.top + space.sm,
    paddingBottom: Math.max(insets.bottom + BOTTOM_BAR_CLEARANCE, keyboardHeight + space.md),
  };
  return (
    <View style={styles.layer}>
      <View style={[styles.column, margins]}>
        <Toast />
        <PlainToast />
        <Snackbar />
      </View>
    </View>
  );
}

function Toast() {
  const toast = useShownMessage('toast');
  if (!toast) return null;
  const { icon, tone } = TOAST_LOOKS[toast.kind];
  return (
    <Announced key={toast.id} text={toast.text} from="drop" style={styles.toast}>
      <View style={[styles.emblem, { backgroundColor: color[`${tone}Tint`] }]}>
        <Icon name={icon} tone={tone} size={20} />
      </View>
      <View style={styles.words}>
        <Text variant="overline" tone={tone}>
          {toast.title}
        </Text>
        <Text numberOfLines={4}>{toast.text}</Text>
      </View>
      <IconButton
        icon="close"
        label="Dismiss"
        size={18}
        tone="secondary"
        onPress={() => dismissMessage(toast.id)}
      />
    </Announced>
  );
}

function PlainToast() {
  const toast = useShownMessage('plainToast');
  return (
    <View style={[styles.middle, toast?.position === 'center' && styles.centred]}>
      {toast && (
        <Announced key={toast.id} text={toast.text} from="pop" style={[styles.dark, styles.plain]}>
          <Text tone="inverse" align="center">
            {toast.text}
          </Text>
        </Announced>
      )}
    </View>
  );
}

function Snackbar() {
  const snackbar = useShownMessage('snackbar');
  if (!snackbar?.text) return null;
  return (
    <Announced key={snackbar.id} text={snackbar.text} from="rise" style={styles.dark}>
      <Text tone="inverse" numberOfLines={snackbar.maxLines}>
        {snackbar.text}
      </Text>
    </Announced>
  );
}

interface AnnouncedProps {
  text: string;
  from: Parameters<typeof entrance>[0];
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Announced({ text, from, style, children }: AnnouncedProps) {
  useAnnouncement(text);

  return (
    <Animated.View role="alert" style={[style, entrance(from)]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, alignItems: 'center', pointerEvents: 'box-none' },
  column: {
    flex: 1,
    width: '100%',
    maxWidth: size.column,
    gap: space.sm,
    paddingHorizontal: space.md,
    pointerEvents: 'box-none',
  },
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    paddingLeft: space.md,
    borderRadius: radius.lg,
    backgroundColor: color.surface,
    ...shadow.floating,
  },
  emblem: { padding: space.sm, marginRight: space.md, borderRadius: radius.pill },
  words: { flex: 1, gap: space.xxs },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', pointerEvents: 'none' },
  centred: { justifyContent: 'center' },
  dark: {
    paddingHorizontal: space.lg,
    paddingVertical: 14,
    borderRadius: radius.lg,
    backgroundColor: color.ink,
    pointerEvents: 'none',
    ...shadow.floating,
  },
  plain: { maxWidth: '90%', paddingVertical: 10, borderRadius: radius.xl },
});
