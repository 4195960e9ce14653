import type { ViewInstance } from 'react-native';
import { leadToTitle } from '@/components/basics/PageTitle';
import { noteClosed, notePlace } from '@/components/basics/readerWay';
import { latestPress } from '@/components/basics/taps';
import { isOffline } from '@/foundation/messages/offline';
import { takeFocus } from '@/platform/focus';
import { takeScreenReaderFocus } from '@/platform/screenReader';

let openCovers = 0;

/**
 * For something that covers the page: moves the keyboard's focus into it. The returned function gives
 * the focus back to the control that had it, and leads the screen reader back to where it was,
 * or to the page's title if that has gone.
 */
export function coverPage(page?: { isFocused: () => boolean }, cover?: ViewInstance | null) {
  const pressed = latestPress.control();
  // The offline sheet opens by itself, whatever was pressed last.
  const findPlace = notePlace(!isOffline());
  const giveFocusBack = takeFocus(cover);
  openCovers += 1;
  return () => {
    openCovers -= 1;
    giveFocusBack();
    noteClosed(pressed);
    // Asked once the move is due: what closed the cover may open another page.
    const isStillThere = () => page?.isFocused() !== false;
    const place = findPlace();
    if (place) takeScreenReaderFocus(place, isStillThere);
    else if (openCovers === 0) leadToTitle(isStillThere);
  };
}
