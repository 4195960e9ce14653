import type { ViewInstance } from 'react-native';
import { latestPress } from '@/components/basics/taps';
import { takeFocus } from '@/platform/hardwareKeyboard';
import { takeScreenReaderFocus } from '@/platform/screenReader';

interface Page {
  isFocused: () => boolean;
}

let latest: { page?: Page; opener?: ReturnType<typeof latestPress.control> } = {};

/**
 * For something that covers the page: moves the keyboard's focus into it. The returned function gives
 * the focus back to the control that had it, and the screen reader to the one that was pressed.
 */
export function coverPage(page: Page | undefined, cover?: ViewInstance | null) {
  const pressed = latestPress.control();
  // A press in one sheet can lead to another one, after the first has closed.
  const hasGone = !pressed?.mountedView() && latest.page === page;
  const opener = hasGone ? latest.opener : pressed;
  latest = { page, opener };
  const giveFocusBack = takeFocus(cover);
  return () => {
    giveFocusBack();
    // Asked once the move is due: what closed the cover may open another page.
    const isStillThere = () => page?.isFocused() !== false;
    if (opener) takeScreenReaderFocus(opener.mountedView(), isStillThere);
  };
}
