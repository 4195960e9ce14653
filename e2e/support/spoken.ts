import { inBrowser, type Page } from './page.ts';

/**
 * Returns a function that lists what the screen reader has been told, oldest first. Call this before
 * the app is opened.
 */
export async function listen(page: Page): Promise<() => unknown[]> {
  if (!inBrowser(page)) return () => page.phone!.told('announcement');
  const spoken: string[] = [];
  await page.exposeFunction('hear', (text: string) => void spoken.push(text));
  // The app speaks through a region in a closed shadow root.
  await page.addInitScript(() => {
    const { attachShadow } = Element.prototype;
    Element.prototype.attachShadow = function (options) {
      const root = attachShadow.call(this, options);
      const hear = Reflect.get(window, 'hear') as (text: string) => void;
      new MutationObserver((changes) => {
        for (const { addedNodes } of changes) {
          addedNodes.forEach(({ textContent }) => textContent && hear(textContent));
        }
      }).observe(root, { childList: true, subtree: true });
      return root;
    };
  });
  return () => spoken;
}
