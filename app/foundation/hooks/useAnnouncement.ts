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

/**
 * Only the page in front speaks, and only while the app is there to be heard. What comes meanwhile is said at
 * the return, unless the function that this one returns has called it off, as newer news does.
 */
function useOnceInFront() {
  const navigation = use(NavigationContext);
  return (speak: () => void) => {
    const isHeard = () => !isAway() && navigation?.isFocused() !== false;
    if (isHeard()) return speak();
    const stop = () => stops.forEach((each) => each?.());
    const speakIfHeard = () => {
      if (!isHeard()) return;
      stop();
      speak();
    };
    const stops = [onReturn(speakIfHeard), navigation?.addListener('focus', speakIfHeard)];
    return stop;
  };
}

/** Has the screen reader speak the text when it appears or changes, and again each time `when` does. */
export function useAnnouncement(text: string | null | undefined, when?: unknown) {
  const onceInFront = useEffectEvent(useOnceInFront());
  useEffect(() => (text ? onceInFront(() => announceOnce(text)) : undefined), [text, when]);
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
  const onceInFront = useEffectEvent(useOnceInFront());
  const speak = useEffectEvent(() => {
    quietUntil.current = performance.now() + PAUSE_MS;
    if (text) announceOnce(text);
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
