import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Notice, type NoticeProps } from '@/components/content/Notice';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { entrance } from '@/foundation/theme/motion';
import { color, radius, shadow, space } from '@/foundation/theme/tokens';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { Backdrop } from './Backdrop';
import { DialogView } from './DialogView';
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
export function Dialog({ open, onClose, ...props }: DialogProps) {
  if (!open) return null;
  const close = () => onClose?.();
  return (
    <Overlay kind="modal" onBack={close}>
      <OpenDialog onClose={close} {...props} />
    </Overlay>
  );
}

type OpenDialogProps = Omit<DialogProps, 'open' | 'onClose'> & { onClose: () => void };

function OpenDialog({ onClose: close, actions, children, ...notice }: OpenDialogProps) {
  const insets = useSafeAreaInsets();
  const name = notice.title ?? notice.message ?? undefined;
  useAnnouncement(notice.title ? notice.message : undefined);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.stage}>
      <Backdrop onPress={close} />
      <DialogView
        label={name}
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
      </DialogView>
    </KeyboardAvoidingView>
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
