/*
 * Opens the app at Stream and checks which links its web view may follow, when the web view exists
 * at all, and that an empty link leaves it out. The rule for frames is tested by a direct call.
 */
import { changeAppState } from '@/testing/facilities/appState';
import { hasWebView, webView } from '@/testing/facilities/webView';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import { belongsToStreamingPage, STREAMING_PAGE } from './streamingPage';

test('the page is never left, and its products open in the app', async () => {
  await openApp({ at: ['Stream', { link: 'https://elsewhere.example' }] });
  // The link given above points elsewhere, yet STREAMING_PAGE is what loads: the parameter does
  // not choose the address.
  expect(webView().url).toBe(STREAMING_PAGE);
  expect(await webView().followLink(STREAMING_PAGE)).toBe(true);
  expect(await webView().followLink('https://shop.example/p/rings')).toBe(false);
  expect(currentRoute().name).toBe('Stream');

  // The sku is taken from the last /p/ part, without its ending. The address before had "rings"
  // there, which opened nothing.
  expect(await webView().followLink('https://shop.example/p/a/p/1234567.html')).toBe(false);
  expect(currentRoute()).toEqual({ name: 'ProductDetail', params: { title: '', sku: '1234567' } });
});

test('the page is there only while it is looked at, or it would go on sounding', async () => {
  await openApp({ at: ['Stream', { link: STREAMING_PAGE }] });
  await changeAppState('inactive');
  expect(hasWebView()).toBe(true);
  await changeAppState('background');
  expect(hasWebView()).toBe(false);
  await changeAppState('active');
  expect(hasWebView()).toBe(true);

  await goTo('Categories');
  expect(hasWebView()).toBe(false);
});

test("the page's frames may load what they like", () => {
  expect(belongsToStreamingPage({ url: 'https://player.example/p/1', isTopFrame: false })).toBe(
    true,
  );
});

test('without a link there is only the header', async () => {
  await openApp({ at: ['Stream', { link: '' }] });
  expect(hasWebView()).toBe(false);
});
