import { readShopSettings } from '../shop/core/settings.ts';
import { expect, test } from './support/journey.ts';
import { onlyInBrowser, type BrowserPage, type Page } from './support/page.ts';

const settings = readShopSettings();

/** From the client's origin, without the client: its own calls would use up the faults. */
async function openBlankPage(page: Page) {
  await page.goto('/metadata.json');
}

const statusInBrowser = (page: BrowserPage, url: string) =>
  page.evaluate(
    (call) =>
      fetch(call.url, { headers: { 'x-api-key': call.apiKey } })
        .then((response) => response.text().then(() => response.status))
        .catch(() => 'lost'),
    { url, apiKey: settings.apiKey },
  );

test('the browser reaches the shop of this journey, faults included', async ({ page, shop }) => {
  onlyInBrowser(page);
  const config = `${settings.url}/api/v1/config`;
  await openBlankPage(page);
  expect(await statusInBrowser(page, config)).toBe(200);

  shop.failCall({ path: '/api/v1/config', status: 502, times: 1 });
  expect(await statusInBrowser(page, config)).toBe(502);
  shop.dropCall({ path: '/api/v1/config', times: 1 });
  expect(await statusInBrowser(page, config)).toBe('lost');
  expect(shop.receivedCalls({ path: '/api/v1/config' })).toHaveLength(3);

  const subscription = `${settings.liveUrl}/v2/subscribe/${settings.subscribeKey}/lot/0`;
  expect(await statusInBrowser(page, subscription)).toBe(200);
  expect(await statusInBrowser(page, `${settings.url}/control`)).toBe('lost');
});
