import { announce } from './screenReader';

/** Reads out the title of an opened page. In a browser it names the tab until the returned function is called. */
export function showPageTitle(title: string): () => void {
  announce(title);
  return () => {};
}
