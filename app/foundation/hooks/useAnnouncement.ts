import { useEffect } from 'react';
import { announce } from '@/platform/screenReader';

/** Has the screen reader speak the text when it appears or changes. */
export function useAnnouncement(text: string | null | undefined) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}
