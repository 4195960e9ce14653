import type { ViewInstance } from 'react-native';
import { noteClosed, notePlace } from '@/components/basics/readerWay';
import { latestPress } from '@/components/basics/taps';
import { takeFocus } from '@/platform/hardwareKeyboard';
import { takeScreenReaderFocus } from '@/platform/screenReader';

/**
 * For something that covers the page: moves the keyboard's focus into it. The returned function gives
 * the focus back to the control that had it, and leads the screen reader back to where it was.
 */
export function coverPage(page?: { isFocused: () => boolean }, cover?: ViewInstance | null) {
  const pressed = latestPress.control();
  const findPlace = notePlace();
  const giveFocusBack = takeFocus(cover);
  return () => {
    giveFocusBack();
    noteClosed(pressed);
    // Asked once the move is due: what closed the cover may open another page.
    const isStillThere = () => page?.isFocused() !== false;
    takeScreenReaderFocus(findPlace(), isStillThere);
  };
}
