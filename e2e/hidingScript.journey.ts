import { hidingScript } from '../app/platform/webView/hidingScript.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser } from './support/page.ts';

const script = hidingScript({
  hideFirst: ['a', '.absent'],
  hideAll: ['.search'],
  makeInvisible: ['#consent'],
});

test('a page loses its unwanted parts, also those that come late', async ({ page }) => {
  onlyInBrowser(page);
  // With the clock stopped, only the watch for inserted nodes can hide the latecomers.
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(60_000);
  await page.setContent(`<script>${script}</script>
    <style>.search { display: block !important }</style>
    <p id="consent">Cookies?</p><p class="search">Search</p><p>How can we help?</p>`);

  await expect(page.getByText('How can we help?')).toBeVisible();
  await expect(page.getByText('Search')).toBeHidden();
  await expect(page.getByText('Cookies?')).toBeHidden();
  await expect(page.getByText('Cookies?')).toHaveCSS('display', 'block');

  await page.evaluate(() =>
    document.body.insertAdjacentHTML(
      'beforeend',
      '<a href="#">Powered by</a> <a href="#">Privacy</a> <p class="search">Find</p>',
    ),
  );
  await expect(page.getByText('Privacy')).toBeVisible();
  await expect(page.getByText('Powered by')).toBeHidden();
  await expect(page.getByText('Find')).toBeHidden();
});
