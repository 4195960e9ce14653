import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationService } from '@/foundation/navigation/navigationService';
import { getRecentSearch, setRecentSearch } from '@/foundation/storage/accessors';
import { failRecognition, isListening, say, setMicrophone } from '@/testing/facilities/speech';
import { currentRoute, goTo, openApp, renderApp } from '@/testing/openApp';
import { openShop } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { freezeTimers } from '@/testing/timers';
import { productNamed } from '../../../shop/catalogue/products.ts';

const SUGGESTIONS = { path: '/api/v1/search/suggestions' };
const amara = productNamed('Amara');

const field = () => screen.getByLabelText('Search in Marvix');
const openSearch = () => openApp({ at: ['Search'] });
const goBack = () => act(async () => navigationService.goBack());

async function press(name: string | RegExp) {
  await fireEvent.press(await screen.findByRole('button', { name }));
}

describe('typing', () => {
  test('asks for every text, and for "*" while the field is empty', async () => {
    const { shop, networkIdle } = await openSearch();
    await fireEvent.changeText(field(), 'zz & b');
    await screen.findByText('Sorry, No Search Data Available');
    await press('Clear search');
    await screen.findByText('Halo Rings');
    await networkIdle();
    const keywords = shop.receivedCalls(SUGGESTIONS).map(({ query }) => query.keyword);
    expect(keywords).toEqual(['*', 'zz & b', '*']);
  });

  test('suggestions hide product hits, and stay when the next request fails', async () => {
    const { shop, networkIdle } = await openSearch();
    await fireEvent.changeText(field(), 'ruby');
    await screen.findByText('Ruby Rings');
    shop.failCall(SUGGESTIONS);
    await fireEvent.changeText(field(), 'ruby r');
    await networkIdle();
    expect(screen.getByText('Ruby Rings')).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: /Amara Grand/ })).toBeNull();
  });

  test.each([
    [`${amara.sku} `, 'ProductDetail', { title: amara.sku, sku: amara.sku, screen: 'Search' }],
    ['12', 'ProductList', { title: '12', search: '12', screen: 'Search' }],
    ['', 'Search', {}],
  ])('submitting "%s" leads to %s and is not remembered', async (text, name, params) => {
    const { networkIdle } = await openSearch();
    await fireEvent.changeText(field(), text);
    await networkIdle();
    await fireEvent(field(), 'submitEditing');
    expect(currentRoute()).toEqual({ name, params });
    expect(await getRecentSearch()).toBeUndefined();
  });
});

describe('recent searches', () => {
  test('the last five that hold the text are shown, until they are cleared', async () => {
    const opened = await openShop();
    const texts = ['old 1', 'old 2', 'old 3', 'OLD 4', 'old 5', 'old 6', 'new 7'];
    await setRecentSearch(texts.map((suggestion) => ({ suggestion, link: 'rings' })));
    await renderApp(opened, ['Search']);
    const shown = () => screen.queryAllByText(/^\w{3} \d$/).map(({ children }) => children[0]);

    await screen.findByText('Recent Searches');
    expect(shown()).toEqual(texts.slice(2));
    await fireEvent.changeText(field(), 'Old');
    expect(shown()).toEqual(texts.slice(1, 6));
    await press('Clear');
    expect(shown()).toEqual([]);
    expect(await getRecentSearch()).toBeUndefined();
  });

  test('a suggestion is remembered once', async () => {
    await openSearch();
    await press('Halo Rings');
    await goBack();
    await screen.findByText('Recent Searches');
    await fireEvent.press(screen.getAllByRole('button', { name: 'Halo Rings' })[1]!);
    expect(currentRoute().params).toEqual({ title: 'Halo Rings', search: 'halo-rings' });
    await goBack();
    expect(await getRecentSearch()).toEqual([{ suggestion: 'Halo Rings', link: 'halo-rings' }]);
  });
});

test('a recommendation is reported and opened', async () => {
  const { shop, networkIdle } = await openSearch();
  await screen.findByText('Recommended for You');
  await fireEvent.press(screen.getAllByRole('button', { name: /\$\d/ })[0]!);
  await networkIdle();
  expect(currentRoute().name).toBe('ProductDetail');
  expect(shop.personalisationEngagements()).toContainEqual(
    expect.objectContaining({ type: 'SLOT_CLICK' }),
  );
});

describe('voice', () => {
  async function speak(...alternatives: string[]) {
    await openSearch();
    await press('Search by voice');
    expect(screen.getByRole('button', { name: 'Stop listening' })).toBeOnTheScreen();
    freezeTimers();
    await say(...alternatives);
  }

  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  test('the likeliest words stand in the field and are submitted after a pause', async () => {
    await speak('ruby ring', 'rugby ring');
    expect(field()).toHaveDisplayValue('ruby ring');
    expect(screen.getByRole('button', { name: 'Search by voice' })).toBeOnTheScreen();
    await wait(2400);
    expect(currentRoute().name).toBe('Search');
    await wait(100);
    expect(currentRoute()).toMatchObject({ name: 'ProductList', params: { search: 'ruby ring' } });
  });

  test.each([
    ['a single letter', 'a', async () => {}],
    ['words that are being corrected', 'rugby', () => fireEvent.changeText(field(), 'rug')],
    ['words that the shopper has left', 'ruby', () => goTo('Sale').then(goBack)],
  ])('nothing is submitted for %s', async (_, words, meanwhile) => {
    await speak(words);
    await meanwhile();
    await wait(3000);
    expect(currentRoute().name).toBe('Search');
  });

  test.each([
    ['refused', /allow the microphone/],
    ['broken', /isn't available/],
    ['granted', /didn't catch that/],
  ] as const)('with a %s microphone and no words, the shopper is told', async (state, text) => {
    setMicrophone(state);
    await openSearch();
    await press('Search by voice');
    if (isListening()) await failRecognition('no-speech');
    expect(messagesOnShow()).toEqual([expect.stringMatching(text)]);
    expect(screen.getByRole('button', { name: 'Search by voice' })).toBeOnTheScreen();
  });

  test('leaving the page turns the microphone off', async () => {
    await openSearch();
    await press('Search by voice');
    expect(isListening()).toBe(true);
    await goTo('Sale');
    expect(isListening()).toBe(false);
  });
});
