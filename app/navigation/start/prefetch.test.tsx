import { act, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { AppConfiguration } from '@/foundation/configuration';
import { setIsWalkthrough } from '@/foundation/storage/accessors';
import * as fonts from '@/foundation/theme/useFontsReady';
import { AppRoot } from '@/navigation/AppRoot';
import { ShortCutLoginData } from '@/navigation/quickActions';
import { signOut } from '@/services/session/signOut';
import { launchWithLink } from '@/testing/facilities/incomingLinks';
import { launchWithQuickAction } from '@/testing/facilities/quickActions';
import { HOME } from '@/testing/homeFeed';
import { told } from '@/testing/journal';
import { renderApp } from '@/testing/openApp';
import { type OpenedShop, openShop, until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';

const CONFIGURATION = { path: '/api/v1/config' };
const FEED = { path: HOME };

const feedTitled = (title: string) => [{ type: 'price', position: 0, title, data: [] }];

/** Starts the app, and stops where the feed has been answered and the configuration has not. */
async function startUntilFeed({ store, shop }: OpenedShop) {
  shop.holdCall(CONFIGURATION);
  await setIsWalkthrough(true);
  await render(<AppRoot store={store} />);
  await until('the feed', () => shop.receivedCalls(FEED)[0]?.status !== undefined);
}

afterEach(() => jest.restoreAllMocks());

test('the feed and its first banner load behind the splash, after the refresh and only once', async () => {
  const opened = await openShop({ as: 'complete', tokenSeconds: 60 });
  const { shop, networkIdle } = opened;
  const prefetch = jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  await startUntilFeed(opened);
  expect(prefetch.mock.calls).toEqual([[expect.stringContaining('hero-ruby'), 'memory-disk']]);
  expect(screen.queryByTestId('home-feed')).toBeNull();

  shop.releaseCalls();
  await screen.findByTestId('home-feed');
  await networkIdle();
  const paths = shop.receivedCalls({ path: '/api/*' }).map(({ path }) => path);
  expect(paths[0]).toMatch(/refresh/i);
  expect(paths.filter((path) => path === HOME)).toHaveLength(1);
});

test('the requests do not wait for the fonts, but the splash does', async () => {
  const { store, shop, networkIdle, callReceived } = await openShop();
  jest.spyOn(fonts, 'useFontsReady').mockReturnValue(false);
  await setIsWalkthrough(true);
  await render(<AppRoot store={store} />);
  await callReceived(FEED);
  await networkIdle();

  expect(shop.receivedCalls(CONFIGURATION)).toHaveLength(1);
  expect(told('splash', 'hideSplash')).toEqual([]);
});

test.each([
  ['a link', () => launchWithLink(`${AppConfiguration.deepLinkBseUrl}/c/rings`)],
  ['a shortcut', () => launchWithQuickAction(ShortCutLoginData[0])],
])('a start by %s does not request the feed', async (_, launch) => {
  const opened = await openShop();
  launch();
  await renderApp(opened);
  await opened.networkIdle();
  expect(opened.shop.receivedCalls(FEED)).toEqual([]);
});

test.each([
  ['on the home page', false, "We couldn't load this"],
  ['nowhere under maintenance', true, 'Hang on! We are under maintenance'],
])('a failed prefetch shows %s', async (_, on, page) => {
  const opened = await openShop();
  const { shop, networkIdle } = opened;
  shop.setMaintenance({ on });
  shop.failCall({ ...FEED, status: 500 });
  await startUntilFeed(opened);
  expect(messagesOnShow()).toEqual([]);

  shop.releaseCalls();
  await screen.findByText(page);
  await networkIdle();
  expect(messagesOnShow()).toEqual([]);
  expect(shop.receivedCalls(FEED)).toHaveLength(1);
});

test.each([
  ['a sign-out', () => act(signOut)],
  ['a minute', () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000)],
])('a prefetched feed is not shown after %s', async (_, intervene) => {
  const opened = await openShop({ as: 'complete' });
  const { shop, callReceived } = opened;
  shop.stubCall({ ...FEED, data: feedTitled('Stale'), times: 1 });
  await startUntilFeed(opened);
  await intervene();
  shop.releaseCalls();

  await callReceived(FEED, 2);
  await screen.findByTestId('home-feed');
  expect(screen.queryByText('Stale')).toBeNull();
});
