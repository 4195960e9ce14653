import { useEffect, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Notice, type NoticeProps } from '@/components/content/Notice';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { entrance } from '@/foundation/theme/motion';
import { color, noFocusRing, radius, shadow, space } from '@/foundation/theme/tokens';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { announceDialog } from '@/platform/screenReader';
import { Backdrop } from './Backdrop';
import { KeepClear } from './KeepClear';
import { Overlay } from './Overlay';

interface DialogProps extends NoticeProps {
  open: boolean;
  /** A tap outside or the back key. Without this, only the dialog's own buttons lead on. */
  onClose?: () => void;
  /** Its buttons, the main one first. */
  actions?: ReactNode;
  children?: ReactNode;
}

/** A short question or notice in the middle of the screen. */
export function Dialog({ open, onClose, actions, children, ...notice }: DialogProps) {
  const insets = useSafeAreaInsets();
  const name = notice.title ?? notice.message ?? undefined;
  useEffect(() => {
    if (open && name) announceDialog(name);
  }, [open, name]);
  useAnnouncement(open && notice.title ? notice.message : undefined);
  if (!open) return null;

  const close = () => onClose?.();
  return (
    <Overlay kind="modal" onBack={close}>
      <KeyboardAvoidingView behavior="padding" style={styles.stage}>
        <Backdrop onPress={close} />
        <Animated.View
          role="dialog"
          tabIndex={-1}
          aria-label={name}
          onAccessibilityEscape={close}
          style={[styles.card, { marginVertical: insets.top + space.xl }, entrance('pop')]}
        >
          <KeepClear />
          <ScrollView
            bounces={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            <Notice {...notice} />
            {children}
          </ScrollView>
          {actions ? <View style={styles.actions}>{actions}</View> : null}
        </Animated.View>
      </KeyboardAvoidingView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  stage: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xl,
  },
  card: {
    ...noFocusRing,
    width: '100%',
    maxWidth: 360,
    flexShrink: 1,
    borderRadius: radius.xl,
    backgroundColor: color.surface,
    ...shadow.floating,
  },
  content: { padding: space.xl, gap: space.lg },
  actions: { padding: space.xl, paddingTop: 0, gap: space.sm },
});
