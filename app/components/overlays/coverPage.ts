import type { ViewInstance } from 'react-native';
import { latestPress } from '@/components/basics/taps';
import { takeFocus } from '@/platform/hardwareKeyboard';
import { readerPlace, takeScreenReaderFocus } from '@/platform/screenReader';

latestPress.subscribe(() => readerPlace.set(null));

/**
 * For something that covers the page: moves the keyboard's focus into it. The returned function gives
 * the focus back to the control that had it, and leads the screen reader back to where it was.
 */
export function coverPage(page?: { isFocused: () => boolean }, cover?: ViewInstance | null) {
  const pressed = latestPress.control();
  const place = readerPlace.get();
  const giveFocusBack = takeFocus(cover);
  return () => {
    giveFocusBack();
    // Asked once the move is due: what closed the cover may open another page.
    const isStillThere = () => page?.isFocused() !== false;
    const opener = place?.isConnected ? place : pressed?.mountedView();
    takeScreenReaderFocus(opener ?? null, isStillThere);
  };
}
