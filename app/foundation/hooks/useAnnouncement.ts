import { useEffect, useRef } from 'react';
import { announce, announceChange } from '@/platform/screenReader';

/** Has the screen reader speak the text when it appears or changes. */
export function useAnnouncement(text: string | null | undefined) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}

/**
 * Properties for a text whose changes are news, such as a price or a leader: the screen reader
 * speaks them wherever it is. The text has to stay mounted.
 */
export function useSpokenChanges(text: string) {
  const before = useRef(text);
  useEffect(() => {
    if (text !== before.current) announceChange(text);
    before.current = text;
  }, [text]);
  return { 'aria-live': 'polite' } as const;
}
