import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorBoundary } from '@/components/basics/ErrorBoundary';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { CrashedState } from '@/components/content/EmptyState';
import { entrance } from '@/foundation/theme/motion';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { KeyboardAvoidingView, ShrinkingScrollView } from '@/platform/keyboard';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { Backdrop, TouchCatcher } from './Backdrop';
import { DialogView } from './DialogView';
import { KeepClear } from './KeepClear';
import { Overlay } from './Overlay';
import { useDragToClose } from './useDragToClose';

export interface SheetProps {
  open: boolean;
  /** The shopper wants it closed. Without this there is no way out: no button, no back key. */
  onClose?: () => void;
  /** The back key, where it does less than the close button. */
  onBack?: () => void;
  title?: string;
  /** At the right of the title, such as "Clear All". */
  titleAction?: ReactNode;
  /** The name for screen readers of a sheet without a title. */
  label?: string;
  /** Stays in view under the content: the sheet's buttons. */
  footer?: ReactNode;
  /** Close button included. Never more than the window allows; `auto` fits the content. */
  height?: number | `${number}%` | 'auto';
  /** False for content that brings its own list or web view, and its own margins. */
  scroll?: boolean;
  closeOnPressMask?: boolean;
  closeOnDragDown?: boolean;
  children?: ReactNode;
}

/** Rises from the bottom edge. Its content exists only while it is open. */
export function Sheet({ open, onBack, ...props }: SheetProps) {
  if (!open) return null;
  return (
    <Overlay kind="modal" onBack={onBack ?? props.onClose}>
      <ErrorBoundary
        fallback={(retry) => (
          <OpenSheet label={props.title ?? props.label} onClose={props.onClose}>
            <CrashedState onRetry={retry} />
          </OpenSheet>
        )}
      >
        <OpenSheet {...props} />
      </ErrorBoundary>
    </Overlay>
  );
}

function OpenSheet({
  onClose,
  title,
  titleAction,
  label = title,
  footer,
  height = 'auto',
  scroll = true,
  closeOnPressMask = true,
  closeOnDragDown = true,
  children,
}: Omit<SheetProps, 'open' | 'onBack'>) {
  const insets = useSafeAreaInsets();
  const close = () => onClose?.();
  const { handle, following } = useDragToClose(close);
  const pressMask = closeOnPressMask ? close : undefined;
  const draggable = closeOnDragDown && onClose !== undefined;

  return (
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={-insets.bottom}
      style={[styles.stage, { paddingTop: insets.top + space.sm }]}
    >
      <Backdrop onPress={pressMask} />
      <DialogView
        label={label}
        hasTitle={Boolean(title)}
        style={[styles.sheet, { height }, entrance('slideUp')]}
      >
        <Animated.View style={[styles.moving, following]}>
          {/* Beside the close button, the sheet looks like backdrop and must act like it. */}
          <TouchCatcher onPress={pressMask} />
          <KeepClear yields />
          {onClose && (
            <IconButton
              ref={title ? undefined : takeScreenReaderFocus}
              icon="close"
              label="Close"
              disc="glass"
              style={styles.close}
              onPress={close}
            />
          )}
          <View style={[styles.panel, { paddingBottom: insets.bottom }]}>
            <SheetHead title={title} action={titleAction} handle={draggable ? handle : undefined} />
            {scroll ? (
              <ShrinkingScrollView
                bounces={false}
                keyboardShouldPersistTaps="handled"
                contentContainerStyle={styles.scrolled}
              >
                {children}
              </ShrinkingScrollView>
            ) : (
              <View style={styles.unscrolled}>{children}</View>
            )}
            {footer ? (
              <View style={styles.footer}>
                <KeepClear />
                {footer}
              </View>
            ) : null}
          </View>
        </Animated.View>
      </DialogView>
    </KeyboardAvoidingView>
  );
}

interface SheetHeadProps {
  title?: string;
  action?: ReactNode;
  handle?: ViewProps;
}

function SheetHead({ title, action, handle }: SheetHeadProps) {
  return (
    <View testID="sheet-handle" style={styles.head} {...handle}>
      <View style={[styles.grip, handle && styles.gripShown]} />
      {title ? (
        <View style={styles.titleRow}>
          <KeepClear />
          <Text ref={takeScreenReaderFocus} role="heading" variant="section" style={styles.title}>
            {title}
          </Text>
          {action}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  sheet: { width: '100%', maxWidth: size.column, flexShrink: 1 },
  moving: { flexGrow: 1, flexShrink: 1 },
  close: { alignSelf: 'center', marginBottom: space.sm },
  panel: {
    flexGrow: 1,
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: color.surface,
  },
  head: { paddingVertical: space.sm, gap: space.sm, userSelect: 'none' },
  grip: { alignSelf: 'center', width: 36, height: 4, borderRadius: radius.pill },
  gripShown: { backgroundColor: color.lineStrong },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  title: { flex: 1 },
  scrolled: { flexGrow: 1, padding: space.lg, paddingTop: space.sm, gap: space.lg },
  unscrolled: { flexGrow: 1, flexShrink: 1 },
  footer: {
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    gap: space.sm,
    borderTopWidth: 1,
    borderTopColor: color.line,
  },
});
