/*
 * Tests overlays as a shopper meets them, by pressing buttons, the backdrop and the back key, and
 * tests the placement arithmetic directly. `Page` is the common stage: two sheets, one opened from
 * inside the other, and two loaders. `Counter` shows whether content kept its state or was built
 * afresh. Most checks ask for elements by role, which passes over hidden ones, so a missing button
 * can mean that something covers it.
 */
import { useRoute } from '@react-navigation/native';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Freeze } from 'react-freeze';
import { AccessibilityInfo, BackHandler, ScrollView, TextInput } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { showPlainToast, showSnackbar } from '@/foundation/messages/messages';
import { dismissAllMessages } from '@/foundation/messages/messageStore';
import { showAlert } from '@/platform/alert';
import { pressBackKey } from '@/testing/backKey';
import { renderPart } from '@/testing/parts';
import { renderTwoScreens } from '@/testing/twoScreens';
import { liftToClear, placeBeside } from './placement';
import { PrimaryLoader } from './PrimaryLoader';
import { Sheet } from './Sheet';
import { UiRoot } from './UiRoot';
import { useSheet } from './useSheet';

/**
 * Throws when no such button can be reached, whereas `button` below gives null and so can prove
 * absence.
 */
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const button = (name: string) => screen.queryByRole('button', { name });
const backdrop = () => screen.getByTestId('backdrop');

// Messages live in a store outside the rendered tree, so without this they would carry over into
// the next test.
afterEach(() => act(async () => dismissAllMessages()));

function Counter() {
  const [count, setCount] = useState(0);
  return <Button title={`Count ${count}`} onPress={() => setCount(count + 1)} />;
}

/**
 * The second sheet comes first in the tree though it opens last. The stack must therefore follow
 * the order of opening, not that of rendering.
 */
function Page({ loading = false }) {
  const first = useSheet();
  const second = useSheet();
  return (
    <>
      <Sheet open={second.isOpen} onClose={second.close} title="Second" />
      <Button title="Open" onPress={first.open} />
      <Sheet open={first.isOpen} onClose={first.close} title="First">
        <Counter />
        <Button title="More" onPress={second.open} />
      </Sheet>
      <PrimaryLoader visible={loading} />
      <PrimaryLoader visible={loading} />
    </>
  );
}

describe('a sheet', () => {
  test('keeps the focused field in view when the keyboard makes it smaller', async () => {
    const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
    jest.spyOn(ScrollView.prototype, 'getInnerViewRef').mockReturnValue({} as never);
    // Stands in for native measuring: the field starts 500 down the content and is 48 high, so it
    // ends at 548.
    const measureLayout = (_content: unknown, tell: (...box: number[]) => void) =>
      tell(0, 500, 300, 48);
    jest
      .spyOn(TextInput.State, 'currentlyFocusedInput')
      .mockReturnValue({ measureLayout } as never);
    await renderPart(
      <Sheet open label="Form">
        <TextInput aria-label="Last field" />
      </Sheet>,
    );
    const shrinkTo = (height: number) =>
      fireEvent(screen.getByLabelText('Last field'), 'layout', {
        nativeEvent: { layout: { height } },
      });

    // At a height of 600 the field's end at 548 is in view, so nothing may scroll.
    await shrinkTo(600);
    expect(scrollTo).not.toHaveBeenCalled();
    await shrinkTo(300);
    // At 300 the content must scroll by at least 548 - 300 = 248 to show the field's end. A
    // precision of -2 accepts anything less than 50 away from 260.
    expect(scrollTo.mock.lastCall?.[0]).toMatchObject({ y: expect.closeTo(260, -2) });
  });

  // Calls the responder handlers directly, from 400 down to 400 plus the distance. With a closing
  // distance of 80, a drag of 30 springs back and one of 120 closes.
  async function drag(distance: number) {
    const { props } = screen.getByTestId('sheet-handle');
    await act(async () => {
      props.onResponderGrant({ nativeEvent: { pageY: 400 } });
      props.onResponderRelease({ nativeEvent: { pageY: 400 + distance } });
    });
  }

  test.each([
    ['its button', () => press('Close')],
    ['the backdrop', () => fireEvent.press(backdrop())],
    ['the back key', pressBackKey],
    ['a drag of its handle', () => drag(120)],
  ])('hides the page until %s closes it, and then starts afresh', async (_way, close) => {
    // The short drag comes after the count has gone up, so `Count 1` proves that the sheet stayed
    // open with its state. `Count 0` after reopening proves that closing threw the state away.
    await renderPart(<Page />);
    await press('Open');
    await press('Count 0');
    await drag(30);
    expect(button('Count 1')).toBeOnTheScreen();
    expect(button('Open')).toBeNull();

    await close();
    await press('Open');
    expect(button('Count 0')).toBeOnTheScreen();
  });

  test('the back key closes the one opened last, and is the page’s again after all', async () => {
    const pageBack = jest.fn(() => true);
    // Added before rendering, because `BackHandler` asks the newest listener first. The sheets'
    // listeners must come before the page's and stop the key there.
    const key = BackHandler.addEventListener('hardwareBackPress', pageBack);
    await renderPart(<Page />);
    await press('Open');
    await press('More');
    expect(screen.getByRole('heading')).toHaveTextContent('Second');

    await pressBackKey();
    expect(screen.getByRole('heading')).toHaveTextContent('First');
    await pressBackKey();
    expect(pageBack).not.toHaveBeenCalled();
    await pressBackKey();
    expect(pageBack).toHaveBeenCalledTimes(1);
    key.remove();
  });

  test('knows its screen, and waits as it is while that is covered', async () => {
    const Place = () => <Text>On {useRoute().name}</Text>;
    const Below = () => (
      <Sheet open>
        <Place />
        <Counter />
      </Sheet>
    );
    const { cover, uncover } = await renderTwoScreens(Below, Counter, UiRoot);
    expect(screen.getByText('On Below')).toBeOnTheScreen();
    await press('Count 0');

    await cover();
    // The covering screen has a `Counter` of its own, at 0, while the one in the sheet stands at
    // 1. `getByRole` fails on two matches, so this also proves that the sheet is out of reach.
    expect(screen.getByRole('button')).toHaveTextContent('Count 0');
    await uncover();
    expect(screen.getByRole('button')).toHaveTextContent('Count 1');
  });

  test('never stays over others while its screen is frozen', async () => {
    const frozen = (freeze: boolean) => (
      <>
        <Button title="Elsewhere" />
        <Freeze freeze={freeze}>
          <Page />
        </Freeze>
      </>
    );
    await renderPart(frozen(false));
    await press('Open');
    await press('Count 0');

    // Freezing hides the page without unmounting it. Its sheet is drawn elsewhere in the tree, so
    // it has to be taken away separately and come back with its count.
    await screen.rerender(frozen(true));
    expect(screen.getByRole('button')).toHaveTextContent('Elsewhere');
    await screen.rerender(frozen(false));
    expect(button('Count 1')).toBeOnTheScreen();
  });
});

test('a sheet can ignore the backdrop', async () => {
  const onClose = jest.fn();
  await renderPart(<Sheet open title="Sizes" closeOnPressMask={false} onClose={onClose} />);
  await fireEvent.press(backdrop());
  expect(onClose).not.toHaveBeenCalled();
});

test('loaders show as one over a sheet, hold the back key, and leave nothing locked', async () => {
  await renderPart(<Page />);
  await press('Open');
  await screen.rerender(<Page loading />);
  // The back key must do nothing here. If it reached the sheet under the loader, the later press
  // on `Close` would find no button.
  await pressBackKey();
  // `Page` asks for two loaders, and hidden elements are included so that a second one underneath
  // would be counted.
  expect(screen.getAllByLabelText('Loading', { includeHiddenElements: true })).toHaveLength(1);
  expect(screen.queryByRole('button')).toBeNull();

  await screen.rerender(<Page />);
  await press('Close');
  expect(button('Open')).toBeOnTheScreen();
});

test('a loader speaks each wait only once that has become long', async () => {
  const speak = AccessibilityInfo.announceForAccessibilityWithOptions;
  jest.useFakeTimers();
  await renderPart(<PrimaryLoader visible message="Waiting for your payment…" />);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  jest.advanceTimersByTime(100);
  expect(speak).toHaveBeenLastCalledWith('Waiting for your payment…', expect.anything());

  // A new message starts a new wait: it must not be spoken at once, but after another 5 seconds or
  // so.
  await screen.rerender(<PrimaryLoader visible message="Placing your order…" />);
  expect(speak).not.toHaveBeenCalledWith('Placing your order…', expect.anything());
  await act(() => jest.advanceTimersByTimeAsync(5000));
  jest.advanceTimersByTime(100);
  expect(speak).toHaveBeenLastCalledWith('Placing your order…', expect.anything());
  jest.useRealTimers();
});

test('messages are seen above a loader', async () => {
  await renderPart(<Page loading />);
  await act(async () => {
    showPlainToast('Verified');
    showSnackbar('Added to cart');
  });
  expect(screen.getByText('Verified')).toBeOnTheScreen();
  expect(screen.getByText('Added to cart')).toBeOnTheScreen();
});

test('alerts come one after the other, and the back key means cancel', async () => {
  const [keep, remove] = [jest.fn(), jest.fn()];
  await renderPart(<Page />);
  await act(async () => {
    showAlert('Remove card?', '', [
      { text: 'Remove', onPress: remove },
      { text: 'Keep', style: 'cancel', onPress: keep },
    ]);
    showAlert('Saved');
  });
  // Both alerts were asked for together. The back key answers the first through its `cancel`
  // button, although that is listed last, and `Saved` then takes its place.
  await pressBackKey();
  expect([keep.mock.calls.length, remove.mock.calls.length]).toEqual([1, 0]);

  await press('OK');
  expect(button('Open')).toBeOnTheScreen();
});

// For the first case, left is 180 + (20 - 100) / 2 = 140 and top is 100 + 20 + 6 = 126. Near the
// bottom, 776 would pass the lowest top of 642, so the pop-over goes over the anchor, at 750 - 6 -
// 150 = 594. At the edges, -40 is held to 8 and 330 to 282.
test.each([
  ['under its anchor', { x: 180, y: 100 }, { left: 140, top: 126 }],
  ['over an anchor near the bottom', { x: 180, y: 750 }, { left: 140, top: 594 }],
  ['inside the left edge', { x: 0, y: 100 }, { left: 8, top: 126 }],
  ['inside the right edge', { x: 370, y: 100 }, { left: 282, top: 126 }],
])('a pop-over stands %s', (_where, anchor, place) => {
  const room = { x: 8, y: 8, width: 374, height: 784 };
  expect(
    placeBeside({ ...anchor, width: 20, height: 20 }, { width: 100, height: 150 }, room),
  ).toEqual(place);
});

const band = (top: number, bottom: number) => ({ top, bottom });

// The room ends at 556 and the snackbar is 48 high. Over the footer it ends at 520 - 6 = 514, a
// lift of 42. Over the button it also ends at 514, which hits the pill, so it moves on to 450 - 6
// = 444, a lift of 112. A band that fills the room leaves it at the top, ending at 56, a lift of
// 500.
test.each([
  ['stays low when nothing is in its way', [band(570, 640), band(100, 200)], 0],
  ['rises over a tall footer', [band(520, 640)], 42],
  [
    'rises over a pill, and over the button that is then in its way',
    [band(450, 500), band(520, 550)],
    112,
  ],
  ['stays on the screen over a sheet that fills it', [band(8, 640)], 500],
])('a snackbar %s', (_how, bands, lift) => {
  expect(liftToClear(bands, 48, band(8, 556))).toBe(lift);
});

test('a snackbar too high to clear the title of a full sheet stands over its footer', () => {
  const sheet = [{ ...band(8, 640), yields: true }, band(80, 104), band(540, 640)];
  // At 48 high the snackbar fits above the title, ending at 56. At 88 it would end at 96 and cover
  // the title at 80, so the yielding band is ignored and it stands over the footer, at 540 - 6 =
  // 534.
  expect(liftToClear(sheet, 48, band(8, 556))).toBe(500);
  expect(liftToClear(sheet, 88, band(8, 556))).toBe(22);
});
