import { useLayoutEffect, type ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { noFocusRing } from '@/foundation/theme/tokens';
import { announceDialog } from '@/platform/screenReader';

interface DialogViewProps extends ComponentProps<typeof Animated.View> {
  /** The name for screen readers. */
  label?: string;
  /** A title inside takes the screen reader's focus, and so is read out. */
  hasTitle?: boolean;
}

/** What covers the page. It has the focus when it opens, and says its name before its content speaks. */
export function DialogView({ label, hasTitle, style, ...view }: DialogViewProps) {
  useLayoutEffect(() => {
    if (label && !hasTitle) announceDialog(label);
  }, [label, hasTitle]);

  return (
    <Animated.View
      role="dialog"
      tabIndex={-1}
      aria-label={label}
      style={[noFocusRing, style]}
      {...view}
    />
  );
}
