import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Text } from '@/components/basics/Text';
import { pressBackKey } from '@/testing/backKey';
import { renderPart } from '@/testing/parts';
import { freezeTimers } from '@/testing/timers';
import { BannerWidget } from './BannerWidget';
import { Carousel } from './Carousel';
import { pageAfterSwipe } from './paging';
import { pictureAddress } from './pictureAddress';
import { noteScroll, SCROLL_REST_MS } from './scrollRest';
import { ZoomViewer } from './ZoomViewer';

const turn = (actionName: string) =>
  fireEvent(screen.getByRole('slider'), 'accessibilityAction', { nativeEvent: { actionName } });

afterEach(() => jest.useRealTimers());

test.each([
  ['/ring.webp?w=46&h=46', 'large', '/ring.webp?w=1024&h=1024'],
  ['/ring.webp?w=46&h=46', 'small', '/ring.webp?w=400&h=400'],
  ['/ring.webp?w=80&h=80', 'large', '/ring.webp?w=80&h=80'],
] as const)('%s is asked for %s as %s', (url, rendition, address) => {
  expect(pictureAddress(url, rendition)).toBe(address);
});

test.each([
  ['a long swipe turns one page', 1, 1.8, 0, false, 2],
  ['a short one comes back', 1, 0.2, 0, false, 1],
  ['a flick turns', 1, -0.1, -3, false, 0],
  ['a change of mind comes back', 1, 0.5, -2, false, 1],
  ['the last page is the end', 2, 0.9, 0, false, 2],
  ['a loop has no beginning', 0, -0.9, 0, true, -1],
])('%s', (_rule, page, distance, speed, loop, after) => {
  expect(pageAfterSwipe(page, distance, speed, { count: 3, loop })).toBe(after);
});

describe('a carousel', () => {
  const words = (items: string[], options = {}) => (
    <Carousel
      items={items}
      height={40}
      renderItem={(word) => <Text>Word {word}</Text>}
      {...options}
    />
  );
  const shown = () => screen.getByText(/^Word/);

  test('turns by itself, round and round', async () => {
    freezeTimers();
    const onIndexChange = jest.fn();
    await renderPart(words(['a', 'b'], { loop: true, turnEvery: 3000, onIndexChange }));
    for (const word of ['b', 'a', 'b']) {
      await act(() => jest.advanceTimersByTimeAsync(3000));
      expect(shown()).toHaveTextContent(`Word ${word}`);
    }
    expect(onIndexChange.mock.calls).toEqual([[1], [0], [1]]);
  });

  test('waits with its turn until the page has stopped scrolling', async () => {
    freezeTimers();
    await renderPart(words(['a', 'b'], { turnEvery: 3000 }));
    await act(() => jest.advanceTimersByTimeAsync(2900));
    noteScroll();
    await act(() => jest.advanceTimersByTimeAsync(200));
    expect(shown()).toHaveTextContent('Word a');
    await act(() => jest.advanceTimersByTimeAsync(SCROLL_REST_MS));
    expect(shown()).toHaveTextContent('Word b');
  });

  test('still shows a page when its list shrinks', async () => {
    await renderPart(words(['a', 'b', 'c']));
    await turn('increment');
    await turn('increment');
    await screen.rerender(words(['d']));
    expect(shown()).toHaveTextContent('Word d');
  });
});

test('a banner reports itself when pressed', async () => {
  const banners = [{ image: '/a.webp' }, { image: '/b.webp' }];
  const onPress = jest.fn();
  await renderPart(<BannerWidget banners={banners} onPressBannerSlideHandler={onPress} />);
  await turn('increment');
  await userEvent.press(screen.getByRole('button'));
  expect(onPress.mock.calls).toEqual([[banners[1]]]);
});

test('the zoom viewer turns its pictures by buttons, too, and closes with the back key', async () => {
  const onClose = jest.fn();
  await renderPart(<ZoomViewer open pictures={['/a.webp', '/b.webp']} onClose={onClose} />);
  for (const [name, count] of [
    ['Next picture', '2 / 2'],
    ['Previous picture', '1 / 2'],
  ] as const) {
    await userEvent.press(screen.getByRole('button', { name }));
    expect(screen.getByText(count)).toBeOnTheScreen();
  }
  await pressBackKey();
  expect(onClose).toHaveBeenCalledTimes(1);
});
