import type { HostInstance } from 'react-native';
import { announce, takeScreenReaderFocus } from './screenReader';

/** Reads out the title of an opened page. In a browser it names the tab until the returned function is called. */
export function showPageTitle(title: string): () => void {
  announce(title);
  return () => {};
}

/** Has the title read out again. A phone's screen reader is led there, as its place may have gone. */
export const returnToPageTitle = (_title: string, heading: HostInstance | null): void =>
  void takeScreenReaderFocus(heading);
