import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { isAway, onReturn } from '@/foundation/timeInView';
import { announce } from '@/platform/screenReader';

/** Nobody can listen to every price of a bid war. */
const PAUSE_MS = 2000;

const AT_ONCE_MS = 100;
let latest = { text: '', at: 0 };

/** One press can put the same fault under several fields. */
function announceOnce(text: string) {
  const at = Date.now();
  const isEcho = text === latest.text && Math.abs(at - latest.at) < AT_ONCE_MS;
  latest = { text, at };
  if (!isEcho) announce(text);
}

/** Only the page in front speaks. Outside of any page, that is always so. */
function useAnnounce() {
  const navigation = use(NavigationContext);
  return (text: string | null | undefined) => {
    if (text && navigation?.isFocused() !== false) announceOnce(text);
  };
}

/** Nobody listens while the app is away. The returned function calls it off, as newer news does. */
function onceInFront(speak: () => void) {
  if (!isAway()) return speak();
  const stop = onReturn(() => {
    stop();
    speak();
  });
  return stop;
}

/** Has the screen reader speak the text when it appears or changes, and again each time `when` does. */
export function useAnnouncement(text: string | null | undefined, when?: unknown) {
  const speak = useEffectEvent(useAnnounce());
  useEffect(() => onceInFront(() => speak(text)), [text, when]);
}

interface Options {
  /** What has to change for the text to be news, where its wording alone is none. */
  when?: string | number;
  /** Whose text it is. What is first said about another subject is no news. */
  about?: string | number;
}

/**
 * Speaks news, such as another price or leader, wherever the screen reader is: whatever the text
 * changes to, but not what the page opened with.
 */
export function useSpokenChanges(text: string | null | undefined, options: Options = {}) {
  const { about } = options;
  const value = options.when ?? text;
  const last = useRef({ value, about });
  const quietUntil = useRef(0);
  const announceInFront = useAnnounce();
  const speak = useEffectEvent(() => {
    quietUntil.current = performance.now() + PAUSE_MS;
    announceInFront(text);
  });

  useEffect(() => {
    const before = last.current;
    if (value == null || value === '') return;
    last.current = { value, about };
    const isNews = before.value && before.value !== value && before.about === about;
    if (!isNews) return;
    const pause = quietUntil.current - performance.now();
    if (pause <= 0) return onceInFront(speak);
    let callOff: ReturnType<typeof onceInFront>;
    const timer = setTimeout(() => (callOff = onceInFront(speak)), pause);
    return () => {
      clearTimeout(timer);
      callOff?.();
    };
  }, [value, about]);
}
