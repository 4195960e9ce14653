import type { ViewInstance } from 'react-native';
import { latestPress } from '@/components/basics/taps';
import { takeFocus } from '@/platform/hardwareKeyboard';
import { takeScreenReaderFocus } from '@/platform/screenReader';

/**
 * For something that covers the page: moves the keyboard's focus into it. The returned function gives
 * the focus back to the control that had it, and the screen reader to the one that was pressed.
 */
export function coverPage(
  page: { isFocused: () => boolean } | undefined,
  cover?: ViewInstance | null,
) {
  const opener = latestPress.control();
  const giveFocusBack = takeFocus(cover);
  return () => {
    giveFocusBack();
    // Asked once the move is due: what closed the cover may open another page.
    const isStillThere = () => page?.isFocused() !== false;
    if (opener) takeScreenReaderFocus(opener.mountedView(), isStillThere);
  };
}
