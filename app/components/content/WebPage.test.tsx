import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LOADING_LIMIT_MS } from '@/platform/webView/webViewProps';
import { hasWebView, webView } from '@/testing/facilities/webView';
import { told } from '@/testing/journal';
import { freezeTimers } from '@/testing/timers';
import { WebPage } from './WebPage';

const tryAgain = () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
const waitForLimit = () => act(() => jest.advanceTimersByTimeAsync(LOADING_LIMIT_MS));
const loader = () => screen.queryByRole('progressbar');

test('a page that fails or stays silent can be tried again, and one that is only slow is shown', async () => {
  freezeTimers();
  await render(<WebPage url="https://shop.example/" title="Shop" />);
  await webView().followLink('https://shop.example/help');
  expect(loader()).toBeNull();
  await webView().fail();
  await tryAgain();
  expect(webView().url).toBe('https://shop.example/help');
  expect(loader()).toBeOnTheScreen();

  await waitForLimit();
  expect(hasWebView()).toBe(false);
  await tryAgain();
  await webView().respond();
  await waitForLimit();
  expect(hasWebView()).toBe(true);
  expect(loader()).toBeNull();
});

test.each([
  ['tel:18005550142', false, true],
  ['MAILTO:care@shop.example', false, true],
  ['sms:555', false, true],
  ['intent://pay#Intent;end', false, false],
  ['file:///etc/hosts', false, false],
  ['blob:https://shop.example/1', true, false],
  ['about:srcdoc', true, false],
  ['data:text/html,hello', true, false],
])('%s loads: %s, goes to another app: %s', async (link, loads, isHandedOver) => {
  await render(<WebPage url="https://shop.example/" title="Shop" />);
  expect(await webView().followLink(link)).toBe(loads);
  expect(told('links', 'openLink')).toEqual(isHandedOver ? [[link]] : []);
});
