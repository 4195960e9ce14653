/*
 * Renders the hooks on their own and watches what they call. The app state is driven through a
 * captured `AppState` listener in the first test and through `changeAppState` in the last. The
 * screen reader is an automatic mock, so what would be spoken can be read from its calls.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { announce } from '@/platform/screenReader';
import { changeAppState } from '@/testing/facilities/appState';
import { useAnnouncement, useSpokenChanges } from './useAnnouncement';
import { useAppState } from './useAppState';
import { useEffectAsync } from './useEffectAsync';

jest.mock('@/platform/screenReader');

test('the app state is unknown until it changes, and is no longer watched after unmounting', async () => {
  const remove = jest.fn();
  const subscribe = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove });
  const { result, unmount } = await renderHook(useAppState);
  expect(result.current).toBeUndefined();

  await act(() => subscribe.mock.lastCall?.[1]('active'));
  expect(result.current).toBe('active');

  await unmount();
  expect(remove).toHaveBeenCalled();
});

test('asynchronous work starts at mount and again only for other dependencies', async () => {
  const started: string[] = [];
  const { rerender, unmount } = await renderHook(
    (page: number) => {
      // Without a list, the default is a new empty array at each render. It still counts as the
      // same, since lists are compared by their values, so this work starts once.
      useEffectAsync(async () => started.push(`once ${page}`));
      useEffectAsync(async () => started.push(`page ${page}`), [page]);
    },
    { initialProps: 1 },
  );

  await rerender(1);
  await rerender(2);
  await unmount();

  expect(started).toEqual(['once 1', 'page 1', 'page 2']);
});

test.each([
  ['texts', useAnnouncement],
  ['changes', useSpokenChanges],
])(
  'of the %s that come while the app is away, the latest is said at the return',
  async (kind, use) => {
    const { rerender } = await renderHook((text: string) => use(text), { initialProps: kind });
    // `useAnnouncement` has already spoken its opening text at mount; only what comes from here on
    // counts.
    jest.mocked(announce).mockClear();

    await changeAppState('background');
    await rerender('Outbid: $5');
    // The effect's cleanup calls off the waiting $5, so that one text is left for the return. The
    // kind keeps the two cases apart: `announceOnce` remembers its latest text across them and
    // drops a quick repeat.
    await rerender(`Outbid: $62, ${kind}`);
    expect(announce).not.toHaveBeenCalled();
    await changeAppState('active');
    expect(jest.mocked(announce).mock.calls).toEqual([[`Outbid: $62, ${kind}`]]);
  },
);
