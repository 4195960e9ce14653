import { useEffect, useState } from 'react';
import { AccessibilityInfo, type HostInstance, type Role } from 'react-native';

/** Looked up here, because a timer can outlast the module that has it. */
const reader = AccessibilityInfo;

// A view that is still sliding in can't take the focus.
const ENTRANCE_MS = 300;

const PAUSE_MS = 100;

/** When the latest move of the screen reader is done. */
let movedAt = 0;

const speak = (text: string) => reader.announceForAccessibilityWithOptions(text, { queue: true });

function speakAfterMove(text: string) {
  const wait = movedAt + PAUSE_MS - Date.now();
  // A move cuts off what is being said. The phone's clock may have been set back since.
  if (wait > 0) setTimeout(() => speak(text), Math.min(wait, ENTRANCE_MS + PAUSE_MS));
  else speak(text);
}

/** Waits for its turn to speak. Components use the hooks of `useAnnouncement`. */
export function announce(text: string) {
  // A sheet that opens together with the text asks for its move a moment later.
  setTimeout(() => speakAfterMove(text), PAUSE_MS);
}

/** For a sheet or dialog that has opened. */
export const announceDialog: (text: string) => void = announce;

/** Of a text that is announced when it appears. A browser would speak an "alert" a second time. */
export const alertRole: Role | undefined = 'alert';

/** For what moves by itself, and would take its place from under the screen reader. */
export function useIsScreenReaderOn() {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    void reader.isScreenReaderEnabled().then(setIsOn);
    const subscription = reader.addEventListener('screenReaderChanged', setIsOn);
    return () => subscription.remove();
  }, []);
  return isOn;
}

let place: HostInstance | null = null;

/** Where the screen reader is, as far as the app knows: what it was led to or types into. */
export const readerPlace = {
  get: () => place,
  set(view: HostInstance | null): void {
    place = view;
  },
};

let latestMove: ReturnType<typeof setTimeout> | undefined;

/** Moves the screen reader to a view. As a `ref`, it does so when the view appears. */
export function takeScreenReaderFocus(view: HostInstance | null, isWanted = () => true) {
  if (!view) return undefined;
  // A sheet that opens as another one closes has the last word.
  clearTimeout(latestMove);
  const move = setTimeout(
    () => isWanted() && reader.sendAccessibilityEvent(view, 'focus'),
    ENTRANCE_MS,
  );
  latestMove = move;
  if (isWanted()) place = view;
  movedAt = Date.now() + ENTRANCE_MS;
  return () => clearTimeout(move);
}
