/*
 * Checks which presses reach a button's handler and which are dropped, mostly by counting the
 * calls of one shared mock. A finger is played in two steps, `touch` telling where and when it
 * came down and `release` firing the press, so that a test can change the page in between. The
 * clock is moved by hand, which makes the gaps between taps exact. Touches and overlay changes are
 * reported through plain functions, not through a component, so what they leave behind outlasts a
 * render.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { RetryButton } from '@/components/buttons/RetryButton';
import { showFailure } from '@/foundation/messages/failures';
import { shownMessages } from '@/foundation/messages/messageStore';
import { changeAppState } from '@/testing/facilities/appState';
import { freezeTimers } from '@/testing/timers';
import { useAtTouch } from './atTouch';
import { noteOverlayChange, noteTouch, type Subject } from './taps';

const onPress = jest.fn();
const CENTRE = { x: 100, y: 100 };

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());

beforeEach(() => {
  onPress.mockClear();
  // Ten seconds lie between tests, so that the last tap of one can't pass for the first half of a
  // double tap in the next.
  jest.advanceTimersByTime(10_000);
});

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

/**
 * Reports a finger without pressing anything. A reach of 40 makes (130, 80) the same place as the
 * centre, being 30 and 20 away, and (160, 100) another one, being 60 away.
 */
const touch = (place = CENTRE) => noteTouch({ ...place, at: performance.now(), reach: 40 });

/**
 * The entry in `changedTouches` makes this a finger's press. The keyboard tests fire theirs
 * without it.
 */
const release = (name = 'Buy') =>
  fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { changedTouches: [{}] } });

async function tap(place?: typeof CENTRE) {
  touch(place);
  await release();
}

describe('a second tap', () => {
  // After the name come the gap in milliseconds, the place of the second tap, the button's rules
  // and the presses expected in all. The limit lies between 450 ms and 510 ms.
  test.each([
    ['450 ms later', 450, CENTRE, {}, 1],
    ['beside the first', 200, { x: 130, y: 80 }, {}, 1],
    ['half a second later', 510, CENTRE, {}, 2],
    ['elsewhere', 200, { x: 160, y: 100 }, {}, 2],
    ['on a control for repetition', 100, CENTRE, { repeats: true }, 2],
  ])('%s', async (_case, gap, place, rules, presses) => {
    await render(<Button title="Buy" onPress={onPress} {...rules} />);
    await tap();
    await wait(gap);
    await tap(place);
    expect(onPress).toHaveBeenCalledTimes(presses);
  });

  test('prolongs the first, however many there are', async () => {
    await render(<Button title="Buy" onPress={onPress} />);
    // The six taps fall at 0 to 1500 ms. Were the wait counted from the first alone, the one at
    // 600 ms would press again. The tap after the loop comes 600 ms after the sixth, and counts.
    for (let count = 0; count < 6; count += 1) {
      await tap();
      await wait(300);
    }
    expect(onPress).toHaveBeenCalledTimes(1);
    await wait(300);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(2);
  });

  test('never hits what the first has uncovered', async () => {
    const sheet = <Button title="Close" onPress={onPress} />;
    const { rerender } = await render(sheet);
    touch();
    await release('Close');
    await rerender(<Button title="Buy" onPress={onPress} />);
    await wait(300);
    await tap();
    // Both buttons share the mock, so this one call is the press on Close.
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

test('a double tap presses nothing that the first has brought', async () => {
  const { rerender } = await render(<Button title="Sort" />);
  touch();
  await release('Sort');
  await wait(100);
  await rerender(<Button key="buy" title="Buy" onPress={onPress} />);
  // Sort is pressed at 0 and Buy appears at 100 ms, so these taps fall at 300, 750 and 1300 ms.
  // The second is still dropped, as it follows the first by only 450 ms.
  for (const [gap, presses] of [
    [200, 0],
    [450, 0],
    [550, 1],
  ] as const) {
    await wait(gap);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(presses);
  }
});

// Each gap runs from the render or the tap before, and the last column is the running total of
// presses. The unasked button is tapped at 1000, 2150 and 2700 ms, and only the third tap counts.
test.each([
  ['leads on', {}, [50], [1]],
  ['removes', { actsOn: { id: 1 } }, [450, 600], [0, 1]],
  ['is awaited', { actsOn: { id: 1 }, awaited: true }, [250, 600], [0, 1]],
  ['is awaited by a quick hand', { actsOn: { id: 1 }, awaited: true }, [350], [1]],
  ['is unasked', { unasked: true }, [1000, 1150, 550], [0, 0, 1]],
])('what %s takes taps once it can have been noticed', async (_case, rules, gaps, presses) => {
  await render(<Button title="Buy" onPress={onPress} {...rules} />);
  const pressed = [];
  for (const gap of gaps) {
    await wait(gap);
    await tap();
    pressed.push(onPress.mock.calls.length);
  }
  expect(pressed).toEqual(presses);
});

test.each([
  ['every 150 ms', 150, 0],
  ['every 650 ms', 650, 0],
  ['calmly', 700, 1],
])('whoever taps on %s, on whatever is there, pays so often', async (_case, gap, payments) => {
  const payment = <Button key="buy" title="Buy" pays actsOn={{ id: 1 }} onPress={onPress} />;
  const { rerender } = await render(<Button title="Done" />);
  touch();
  await release('Done');
  await wait(gap);
  // Nothing is there yet.
  touch();
  await rerender(payment);
  // Stops at the first payment or after some five seconds of tapping, so a 0 means that the rhythm
  // held the payment off throughout.
  for (let time = 0; time < 5000 && onPress.mock.calls.length === 0; time += gap) {
    await wait(gap);
    await tap();
  }
  expect(onPress).toHaveBeenCalledTimes(payments);
});

test('whoever taps on while a payment is loading has time to look at it', async () => {
  const { rerender } = await render(<Button title="Checkout" />);
  touch();
  await release('Checkout');
  await wait(850);
  touch();
  await wait(50);
  await rerender(<Button key="buy" title="Buy" pays actsOn={{ id: 1 }} onPress={onPress} />);
  const pressed = [];
  // Buy has been on show for 800, 1650 and 2500 ms at these taps. The gaps are all longer than the
  // 700 ms that pass as calm above, so here it is the time to look that counts.
  for (const gap of [800, 850, 850]) {
    await wait(gap);
    await tap();
    pressed.push(onPress.mock.calls.length);
  }
  expect(pressed).toEqual([0, 0, 1]);
});

test('whoever has pressed an unasked offer need not wait as long for the next one', async () => {
  const offer = (id: number, key = id) => (
    <Button key={key} title="Buy" repeats unasked actsOn={{ id }} onPress={onPress} />
  );
  const { rerender } = await render(offer(1));
  await wait(3000);
  await tap();
  // The offer with the same id takes a tap after 600 ms even under a new key, while one with
  // another id doesn't. `repeats` keeps the rule about second taps out of the way.
  for (const [next, presses] of [
    [offer(1, 2), 2],
    [offer(3), 2],
  ] as const) {
    await rerender(next);
    await wait(600);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(presses);
  }
});

test('a payment waits for two seconds once a notice says why it was not made', async () => {
  const payment = (notice: string) => (
    <Button title="Buy" pays unasked={notice !== ''} actsOn={{ id: 1 }} onPress={onPress} />
  );
  const { rerender } = await render(payment(''));
  for (const presses of [1, 2]) {
    await wait(3000);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(presses);
    // Taking the notice away turns `unasked` off, so that the same notice is news again in the
    // second round and holds back a button that had just taken a tap.
    await rerender(payment(''));
    await rerender(payment('Declined.'));
    await wait(1300);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(presses);
  }
});

test('a payment waits for two seconds once a failure is told', async () => {
  await render(<Button title="Buy" pays actsOn={{ id: 1 }} onPress={onPress} />);
  await wait(3000);
  await act(async () => showFailure('Something went wrong.'));
  // Counted from the failure, a tap at 2100 ms is still too early and one at 2900 ms is late
  // enough.
  await wait(2100);
  await tap();
  expect(onPress).not.toHaveBeenCalled();
  await wait(800);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('nothing is paid by whoever still taps "Try Again" when that has made way for it', async () => {
  await render(
    <>
      <RetryButton />
      <Button title="Buy" pays onPress={onPress} />
    </>,
  );
  await wait(3000);
  touch();
  await release('Try Again');
  await wait(300);
  // Buy has been there from the start, so it isn't held back for being new. After this call a tap
  // at 900 ms is dropped and one at 2400 ms counts.
  noteOverlayChange();
  await wait(900);
  await tap();
  expect(onPress).not.toHaveBeenCalled();
  await wait(1500);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('two boxes side by side are ticked as quickly as the finger moves', async () => {
  const onOther = jest.fn();
  await render(
    <>
      <Button title="Buy" onPress={onPress} />
      <Button title="Red" onPress={onOther} />
    </>,
  );
  await wait(100);
  await tap();
  await wait(300);
  // This is within the reach and time of a double tap, 30 away and 300 ms later, but on another
  // button that was already there.
  touch({ x: 100, y: 130 });
  await release('Red');
  expect([onPress, onOther].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('entries are removed as quickly as the next one can be seen to move up', async () => {
  const bin = (id: number) => <Button title="Buy" actsOn={{ id, index: 0 }} onPress={onPress} />;
  const { rerender } = await render(bin(1));
  await wait(1000);
  for (let removed = 1; removed <= 3; removed += 1) {
    await tap();
    await wait(250);
    await rerender(bin(removed + 1));
    // The next entry is tapped after only 350 ms on show, less than the 450 ms that were too short
    // for a newly rendered button above.
    await wait(350);
  }
  expect(onPress).toHaveBeenCalledTimes(3);
});

test('keyboards and screen readers press as often as they like', async () => {
  await render(<Button title="Buy" actsOn={{ id: 1 }} onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button'));
  await fireEvent.press(screen.getByRole('button'), { nativeEvent: { detail: 0 } });
  expect(onPress).toHaveBeenCalledTimes(2);
});

describe('what a tap acts on', () => {
  // Prices may be text or numbers: '$20' equals 20, and '9.99' is lower than both.
  const before: Subject = { id: 1, price: '$20', index: 3 };
  const button = (actsOn: Subject) => <Button title="Buy" pays actsOn={actsOn} onPress={onPress} />;

  test.each<[string, Partial<Subject>, boolean]>([
    ['another item', { id: 2 }, true],
    ['a higher price', { price: 100 }, true],
    ['another row', { index: 2 }, true],
    ['a lower price', { price: '9.99' }, false],
    ['the same price, written otherwise', { price: 20 }, false],
  ])('%s', async (_case, change, isHeldBack) => {
    const { rerender } = await render(button(before));
    await wait(700);

    touch();
    // The change comes while the finger is down, so the press would act on something other than
    // what was touched.
    await rerender(button({ ...before, ...change }));
    await release();
    expect(onPress).toHaveBeenCalledTimes(isHeldBack ? 0 : 1);

    // Showing the first subject again makes the next change a new one, this time with no finger
    // down. A change that holds back drops the tap at 400 ms, but not the one 700 ms later.
    await wait(700);
    await rerender(button(before));
    await wait(700);
    await rerender(button({ ...before, ...change }));
    onPress.mockClear();
    await wait(400);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(isHeldBack ? 0 : 1);
    await wait(700);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(isHeldBack ? 1 : 2);
  });

  test.each<[string, Partial<Subject>, number]>([
    ['another item', { id: 'scarf', item: 'scarf' }, 2200],
    ['a higher price', { price: 45 }, 2200],
    ['a size of the item that costs more', { id: 'large', price: 45 }, 500],
  ])('%s holds a payment back', async (_case, change, heldFor) => {
    // `item` joins the sizes of one thing. Going from small to large costs more but stays with the
    // ring, so 500 ms are enough where another item needs 2200.
    const ring: Subject = { id: 'small', item: 'ring', price: 20 };
    const payment = (actsOn: Subject) => (
      <Button title="Buy" pays actsOn={actsOn} onPress={onPress} />
    );
    const { rerender } = await render(payment(ring));
    for (const [waited, presses] of [
      [heldFor - 50, 0],
      [heldFor, 1],
    ] as const) {
      await rerender(payment(ring));
      await wait(3000);
      await rerender(payment({ ...ring, ...change }));
      await wait(waited);
      await tap();
      expect(onPress).toHaveBeenCalledTimes(presses);
    }
  });

  test('has to be on show for half a second, also after a loader has gone', async () => {
    await render(button(before));
    await wait(400);
    await tap();
    await wait(700);
    // The button has been on show for 1100 ms, which would do, but this starts the wait again.
    noteOverlayChange();
    await tap();
    expect(onPress).not.toHaveBeenCalled();
    await wait(700);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

test('a press by keyboard only tells of a change that nobody can have heard yet', async () => {
  const offer = (id: string, item: string, price = 20) => (
    <Button title="Buy" actsOn={{ id, item, name: `Red ${item}`, price }} onPress={onPress} />
  );
  const press = () => fireEvent.press(screen.getByRole('button'));
  await render(offer('small', 'ring'));
  // Another size of the same item doesn't stop a press by keyboard here, even at a higher price.
  await screen.rerender(offer('large', 'ring', 45));
  await press();
  expect(onPress).toHaveBeenCalledTimes(1);

  await screen.rerender(offer('blue', 'scarf', 10));
  await screen.rerender(offer('blue', 'scarf'));
  // The refused press names the offer as it stands now, at $20, and not the $10 shown in passing.
  await press();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(shownMessages()).toMatchObject([
    { text: 'This has just changed to Red scarf, $20. Please press again.' },
  ]);
  await wait(1000);
  await press();
  expect(onPress).toHaveBeenCalledTimes(2);

  await screen.rerender(offer('blue', 'scarf', 45));
  await press();
  expect(onPress).toHaveBeenCalledTimes(2);

  // Nothing is heard while the app is away.
  await wait(10_000);
  await changeAppState('background');
  await screen.rerender(offer('black', 'bag'));
  await wait(60_000);
  await changeAppState('active');
  // The minute in the background doesn't count as time to hear of the bag, so this press is
  // refused like one right after the change.
  await press();
  await wait(2000);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(2);
  await wait(700);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(3);
});

test.each([
  ['an item in a sheet, long ago', { id: 'ring', item: 'ring' }, 60_000],
  ['an order, since the last press', { id: 'order' }, 3000],
])('a press by keyboard first tells of a higher price of %s', async (_case, subject, ms) => {
  const payment = (price: number) => (
    <Button
      title="Buy"
      pays
      unasked={price > 20}
      actsOn={{ ...subject, price }}
      onPress={onPress}
    />
  );
  const press = () => fireEvent.press(screen.getByRole('button'));
  await render(payment(20));
  await press();
  await screen.rerender(payment(45));
  // Time alone doesn't make the higher price known: even after a minute the next press is refused,
  // and the one a second later pays.
  await wait(ms);
  await press();
  expect(onPress).toHaveBeenCalledTimes(1);
  await wait(1000);
  await press();
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a press gets the figures that stood there when the finger came down', async () => {
  let setPrice: (price: number) => void;
  function Offer() {
    const [price, set] = useState(5);
    const priceAtTouch = useAtTouch(price);
    setPrice = set;
    return <Button title="Buy" onPress={() => onPress(priceAtTouch())} />;
  }
  await render(<Offer />);
  await wait(100);

  touch();
  // The finger comes down at 5, and the price turns to 6 after 50 ms and to 21 after 100 ms. Both
  // began after the touch, so the release still gets 5, while the later press without a finger
  // gets 21.
  for (const price of [6, 21]) {
    await wait(50);
    await act(async () => setPrice(price));
  }
  await release();
  expect(onPress).toHaveBeenLastCalledWith(5);

  await fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenLastCalledWith(21);
  await wait(700);
  await tap();
  expect(onPress).toHaveBeenLastCalledWith(21);
});
