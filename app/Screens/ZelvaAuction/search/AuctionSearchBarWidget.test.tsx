import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { getAuctionRecentSearch, setAuctionRecentSearch } from '@/foundation/storage/accessors';
import { putOnScreens } from '@/testing/blankScreens';
import { say } from '@/testing/facilities/speech';
import { currentRoute, goTo, openApp } from '@/testing/openApp';
import { messagesOnShow } from '@/testing/recorders';
import { press } from '@/testing/shopper';
import { freezeTimers } from '@/testing/timers';
import { AuctionSearchBarWidget } from './AuctionSearchBarWidget';

jest.mock(
  '@/navigation/routes/screens',
  () => jest.requireActual('@/testing/blankScreens').screens,
);

const field = () => screen.getByLabelText('Search on $1 Auctions');

describe.each(['HomeAuctions', 'ZelvaAuction'] as const)('on %s', (page) => {
  const openWith = async (bar: ReactNode) => {
    putOnScreens({ ZAPage: bar, ZelvaAuctionPage: bar });
    return openApp({ at: [page] });
  };

  it('suggests while typing, and opens the results', async () => {
    await openWith(<AuctionSearchBarWidget />);
    await fireEvent.changeText(field(), 'rub');
    await press('Ruby Rings');

    expect(currentRoute().params).toEqual({ search: 'Ruby Rings' });
    await goTo(page);
    expect(field()).toHaveDisplayValue('');
    expect(await getAuctionRecentSearch()).toEqual(['Ruby Rings']);
  });

  it('hands a submitted text to a page that asks for it', async () => {
    const onSearch = jest.fn();
    await openWith(<AuctionSearchBarWidget getSearchSelectedParams={onSearch} />);
    for (const text of ['', ' opal ']) {
      await fireEvent.changeText(field(), text);
      await fireEvent(field(), 'submitEditing');
    }

    expect(onSearch.mock.calls).toEqual([['opal']]);
    expect(currentRoute().name).toBe(page);
  });

  it('goes on without a word when the suggestions fail', async () => {
    const { shop, networkIdle } = await openWith(<AuctionSearchBarWidget />);
    shop.failCall({ path: '/api/v1/search/suggestions', status: 500, message: 'Oops.' });
    await fireEvent.changeText(field(), 'rub');
    await networkIdle();
    expect(messagesOnShow()).toEqual([]);
  });
});

it('offers the five newest searches, and closes at a tap outside', async () => {
  const stored = ['q1', 'q2', 'q3', 'q4', 'q5', 'q6'];
  putOnScreens({ ZAPage: <AuctionSearchBarWidget getSearchSelectedParams={jest.fn()} /> });
  await openApp({ at: ['HomeAuctions'] });
  await setAuctionRecentSearch(stored);
  await fireEvent(field(), 'focus', {});

  const rows = await screen.findAllByText(/^q\d$/);
  expect(rows.map(({ props }) => props.children)).toEqual(['q6', 'q5', 'q4', 'q3', 'q2']);
  await press('q3');
  await fireEvent.changeText(field(), 'rub');
  await screen.findByText('Ruby Rings');
  await fireEvent.press(screen.getByTestId('backdrop'));

  expect(field()).toHaveDisplayValue('');
  expect(screen.queryByText('Ruby Rings')).toBeNull();
  expect(await getAuctionRecentSearch()).toEqual(stored);
});

it.each<[string, () => Promise<unknown>, string[][]]>([
  ['is submitted after a pause', async () => {}, [['ruby']]],
  ['is cancelled by typing', () => fireEvent.changeText(field(), 'ruby r'), []],
  ['is cancelled by clearing', () => fireEvent.press(screen.getByLabelText('Clear search')), []],
  ['is cancelled by leaving', () => goTo('Search'), []],
])('a spoken search %s', async (_name, interrupt, searches) => {
  const onSearch = jest.fn();
  putOnScreens({ ZAPage: <AuctionSearchBarWidget getSearchSelectedParams={onSearch} /> });
  await openApp({ at: ['HomeAuctions'] });
  await press('Search by voice');
  freezeTimers();
  await say('ruby');
  expect(field()).toHaveDisplayValue('ruby');

  await interrupt();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(onSearch.mock.calls).toEqual(searches);
});
