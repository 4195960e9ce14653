import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { signOut } from '@/services/session/signOut';
import { pressBackKey } from '@/testing/backKey';
import { changeAppState } from '@/testing/facilities/appState';
import { setRemoteFlags } from '@/testing/facilities/device';
import { setConnected } from '@/testing/facilities/network';
import { webView } from '@/testing/facilities/webView';
import { HOME, openFeed } from '@/testing/homeFeed';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';

const headings = () =>
  screen
    .queryAllByRole('heading')
    .filter((heading) => heading.props['aria-level'] !== 1)
    .map(({ children }) => children.join(''));
const feedEnd = () => screen.findByRole('button', { name: 'Report an Issue' }, { timeout: 20_000 });
const priceBands = (position: number, title: string) => ({
  type: 'price',
  position,
  title,
  data: [{ type: 'fpcplp', title: 'Under $50', link: 'under-50' }],
});

test("shows the whole of the shop's feed, and a guest none of a customer's rows", async () => {
  const { networkIdle } = await openApp();
  await feedEnd();
  await networkIdle();

  expect(headings()).toEqual([
    'Currently On Air',
    'Flash Sale',
    'Recommended for You',
    'Trending now at Marvix',
    'Trovella',
    'Best Sellers',
    'Shop by Price',
    'Spotlight Deals',
    'Shop by Brand',
    '52,480,000 meals',
    'HOW WE LUMORA',
  ]);
}, 40_000);

test('places sections by their position alone, and passes over what it cannot show', async () => {
  await openFeed([
    priceBands(4, 'Last'),
    priceBands(0, 'First'),
    priceBands(0, 'Second in the same place'),
    priceBands(8, 'Beyond the end'),
    { type: 'constructor', position: 1, title: 'Unknown' },
    { type: 'tlv', position: 2, title: 'No products' },
    { type: 'best', position: 3, title: 'No data', data: null },
    { type: 'trending', position: 5, title: 'No entries', data: [] },
  ]);
  expect(headings()).toEqual(['First', 'Last']);
});

test('asks for campaigns and categories only if the layout has a place for them', async () => {
  const { shop } = await openFeed([{ type: 'nourios' }]);

  expect(shop.receivedCalls({ path: '/api/v1/product/categories' })).toEqual([]);
  expect(JSON.stringify(shop.receivedCalls())).not.toContain(AppConfiguration.dyOthersSelector);
  expect(screen.queryByText('Learn More', { exact: true })).toBeNull();
});

describe('a first load that fails', () => {
  test.each([
    ['the shopper asks', () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' }))],
    ['the app comes back', () => changeAppState('active')],
    ['the network comes back', () => setConnected(false).then(() => setConnected(true))],
  ])('is tried again when %s', async (_, secondChance) => {
    const opened = await openShop();
    opened.shop.failCall({ path: HOME, status: 500 });
    await renderApp(opened);
    await screen.findByText("We couldn't load this");

    opened.shop.clearFaults();
    opened.shop.stubCall({ path: HOME, data: [priceBands(0, 'Back again')] });
    await secondChance();
    expect(await screen.findByText('Back again')).toBeOnTheScreen();
  });
});

test('each visit is reported and reloads the feed behind what is on show', async () => {
  const { shop, callReceived, networkIdle } = await openFeed([priceBands(0, 'Old')]);
  await goTo('Sale');
  shop.clearFaults();
  shop.failCall({ path: HOME, status: 500 });
  await goTo('Home');
  await callReceived({ path: HOME }, 2);
  await networkIdle();
  expect(screen.getByText('Old')).toBeOnTheScreen();

  await goTo('Sale');
  shop.clearFaults();
  shop.stubCall({ path: HOME, data: [priceBands(0, 'New')] });
  await goTo('Home');
  await screen.findByText('New');
  await networkIdle();

  const pageViews = shop
    .receivedCalls()
    .filter(({ body }) => /HOMEPAGE/.test(JSON.stringify(body)));
  expect(pageViews).toHaveLength(3);
  expect(JSON.stringify(told('engagement', 'trackAction')).match(/Viewed Home/g)).toHaveLength(3);
  expect(told('monitoring', 'addScreen')).toContainEqual(['HomePage', expect.any(Number)]);
});

test('a layout that came while the shopper was away is filled, even if its reload fails', async () => {
  const opened = await openShop();
  const { shop, callReceived, networkIdle } = opened;
  shop.holdCall({ path: HOME });
  await renderApp(opened);
  await callReceived({ path: HOME });
  await goTo('Sale');
  shop.releaseCalls();
  await networkIdle();

  shop.clearFaults();
  shop.failCall({ path: HOME, status: 500 });
  await goTo('Home');
  await networkIdle();
  expect(screen.getByRole('button', { name: 'Necklaces' })).toBeOnTheScreen();
}, 40_000);

test("a sign-out takes the customer's previews away and brings the guest's campaigns", async () => {
  const sections = [{ type: 'cart', title: 'Your Cart' }, { type: 'recommendation' }];
  const { networkIdle } = await openFeed(sections, { as: 'fullCart' });
  expect(headings()).toEqual(['Your Cart', 'Recommended for You']);

  await act(signOut);
  expect(screen.queryByText('Your Cart')).toBeNull();
  await networkIdle();
  await waitFor(() => expect(headings()).toEqual(['Recommended for You']));
});

test('the last row opens the survey, and the back key goes no further than the feed', async () => {
  await openFeed([]);
  await fireEvent.press(await feedEnd());

  expect(webView().url).toBe(AppConfiguration.issueSurveyURL);
  expect(told('sessionRecording', 'logEvent')).toContainEqual([
    'hotjar_survey',
    { visited_screen: 'HomePage' },
  ]);

  await pressBackKey();
  await feedEnd();
  await pressBackKey();
  expect(currentRoute().name).toBe('Home');
});

test('the retailer can hide the last row', async () => {
  setRemoteFlags({ isHotJarHidden: true });
  await openFeed([priceBands(0, 'Only')]);
  expect(headings()).toEqual(['Only']);
  expect(screen.queryByText('Report an Issue')).toBeNull();
});

test('a row that throws is left out, and the rest of the feed shows', async () => {
  const errorLog = jest.spyOn(console, 'error').mockImplementation();
  await openFeed([{ ...priceBands(0, ''), title: { en: 'No text' } }, priceBands(1, 'Sound')]);
  expect(headings()).toEqual(['Sound']);
  expect(errorLog).toHaveBeenCalledWith('Rendering failed:', expect.anything());
  errorLog.mockRestore();
});
