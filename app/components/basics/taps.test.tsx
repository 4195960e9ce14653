import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { shownMessages } from '@/foundation/messages/messageStore';
import { freezeTimers } from '@/testing/timers';
import { noteOverlayChange, noteTouch, useAtTouch, type Subject } from './taps';

const onPress = jest.fn();
const CENTRE = { x: 100, y: 100 };

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());

beforeEach(() => {
  onPress.mockClear();
  jest.advanceTimersByTime(10_000);
});

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

const touch = (place = CENTRE) => noteTouch({ ...place, at: performance.now(), byMouse: false });

const release = (name = 'Buy') =>
  fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { changedTouches: [{}] } });

async function tap(place?: typeof CENTRE) {
  touch(place);
  await release();
}

describe('a second tap', () => {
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
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

test.each([
  ['ignored', 'has only just come', 700, 400, 0],
  ['taken', 'has been there for half a second', 700, 510, 1],
])('a tap again is %s if what it hits %s', async (_outcome, _case, comesAfter, gap, presses) => {
  const { rerender } = await render(<Button key="cart" title="Cart" />);
  touch();
  await release('Cart');
  await wait(comesAfter);
  await rerender(<Button key="buy" title="Buy" onPress={onPress} />);
  await wait(gap);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(presses);
});

describe('a deliberate control that has come under a tapping finger', () => {
  const payment = <Button key="payment" title="Buy" deliberate onPress={onPress} />;

  test.each([
    ['taps 250 ms apart', [200, 250, 250, 250, 250], 0],
    ['taps 650 ms apart', [200, 450, 650, 650, 650], 0],
    ['taps 1,300 ms apart', [200, 1100, 1300], 0],
    ['a tap after a rest', [200, 1300], 1],
    ['taps for many seconds', [200, 1100, 1300, 1300, 650, 650, 400, 400, 1300], 0],
  ])('%s', async (_case, [comesAfter, ...gaps], presses) => {
    const { rerender } = await render(<Button title="Bid" repeats />);
    touch();
    await release('Bid');
    await wait(comesAfter!);
    await rerender(payment);
    for (const gap of gaps) {
      await wait(gap);
      await tap();
    }
    expect(onPress).toHaveBeenCalledTimes(presses);
  });

  const cards = (
    <>
      <Button title="First" repeats />
      <Button title="Second" repeats />
    </>
  );
  const places = { First: { x: 100, y: 100 }, Second: { x: 100, y: 300 } };
  async function bidInTurn(gap: number) {
    for (const name of ['First', 'Second', 'First', 'Second'] as const) {
      touch(places[name]);
      await release(name);
      await wait(gap);
    }
  }

  test.each([250, 400, 900, 1300])('taps on two cards in turn, %s ms apart', async (gap) => {
    const { rerender } = await render(cards);
    await bidInTurn(gap);
    await rerender(payment);
    for (const { x, y } of [places.First, places.Second, places.First, places.Second]) {
      await tap({ x: x + 5, y });
      await wait(gap);
    }
    expect(onPress).not.toHaveBeenCalled();
    await wait(1500);
    await tap(places.First);
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test('is pressed at once by whoever has reached for something else in its sheet', async () => {
    const { rerender } = await render(cards);
    await bidInTurn(400);
    await rerender(
      <>
        {payment}
        <Button title="More" />
      </>,
    );
    await wait(600);
    touch({ x: 10, y: 500 });
    await release('More');
    await wait(300);
    await tap(places.Second);
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['on its way to something else', [650], 0],
    ['that taps on there', [1000, 1300, 1300], 0],
    ['that has waited for it', [1600], 1],
  ])('offers itself unasked to a finger %s', async (_case, gaps, presses) => {
    const { rerender } = await render(cards);
    touch(places.First);
    await release('First');
    await wait(300);
    await rerender(<Button key="offer" title="Buy" deliberate unasked onPress={onPress} />);
    for (const gap of gaps) {
      await wait(gap);
      await tap(places.Second);
    }
    expect(onPress).toHaveBeenCalledTimes(presses);
  });

  test('is pressed at once by whoever has closed the sheet over it', async () => {
    const { rerender } = await render(payment);
    await tap();
    await rerender(
      <>
        {payment}
        <Button title="Close" deliberate />
      </>,
    );
    await wait(600);
    touch({ x: 10, y: 500 });
    await release('Close');
    await rerender(payment);
    await act(async () => noteOverlayChange());
    await wait(600);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(2);
  });

  test('is there for everybody else', async () => {
    const { rerender } = await render(<Button title="Sort" />);
    touch({ x: 10, y: 10 });
    await release('Sort');
    await rerender(payment);
    await wait(100);
    await tap();
    await wait(600);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(2);
  });
});

test('keyboards and screen readers press as often as they like', async () => {
  await render(<Button title="Buy" actsOn={{ id: 1 }} onPress={onPress} />);
  await fireEvent.press(screen.getByRole('button'));
  await fireEvent.press(screen.getByRole('button'), { nativeEvent: { detail: 0 } });
  expect(onPress).toHaveBeenCalledTimes(2);
});

describe('what a tap acts on', () => {
  const before: Subject = { id: 1, price: '$20', available: false, place: 3 };
  const button = (actsOn: Subject) => <Button title="Buy" actsOn={actsOn} onPress={onPress} />;

  test.each<[string, Partial<Subject>, boolean]>([
    ['another item', { id: 2 }, true],
    ['a higher price', { price: 100 }, true],
    ['stock again', { available: true }, true],
    ['another row', { place: 2 }, true],
    ['a lower price', { price: '9.99' }, false],
    ['the same price, written otherwise', { price: 20 }, false],
  ])('%s', async (_case, change, isHeldBack) => {
    const { rerender } = await render(button(before));
    await wait(600);

    touch();
    await rerender(button({ ...before, ...change }));
    await release();
    expect(onPress).toHaveBeenCalledTimes(isHeldBack ? 0 : 1);

    await wait(600);
    await rerender(button(before));
    await wait(600);
    await rerender(button({ ...before, ...change }));
    onPress.mockClear();
    await wait(400);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(isHeldBack ? 0 : 1);
    await wait(600);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(isHeldBack ? 1 : 2);
  });

  test.each<[string, Partial<Subject>, number]>([
    ['another item', { id: 'scarf', item: 'scarf' }, 1500],
    ['a higher price', { price: 45 }, 1500],
    ['another size of the item', { id: 'large' }, 500],
  ])('%s holds a payment back', async (_case, change, heldFor) => {
    const ring: Subject = { id: 'small', item: 'ring', price: 20 };
    const payment = (actsOn: Subject) => (
      <Button title="Buy" deliberate actsOn={actsOn} onPress={onPress} />
    );
    const { rerender } = await render(payment(ring));
    await wait(2000);
    await rerender(payment({ ...ring, ...change }));
    await wait(heldFor - 50);
    await tap();
    expect(onPress).not.toHaveBeenCalled();
    await wait(1500);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test('has to be on show for half a second, also after a loader has gone', async () => {
    await render(button(before));
    await wait(400);
    await tap();
    await wait(600);
    noteOverlayChange();
    await tap();
    expect(onPress).not.toHaveBeenCalled();
    await wait(600);
    await tap();
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

test('a press by keyboard only tells of a change that nobody can have heard yet', async () => {
  const offer = (id: string, item: string, price = 20) => (
    <Button title="Buy" actsOn={{ id, item, price }} onPress={onPress} />
  );
  const press = () => fireEvent.press(screen.getByRole('button'));
  await render(offer('small', 'ring'));
  await screen.rerender(offer('large', 'ring'));
  await press();
  expect(onPress).toHaveBeenCalledTimes(1);

  await screen.rerender(offer('blue', 'scarf'));
  await press();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(shownMessages()).toMatchObject([
    { text: 'This has just changed to $20. Please press again.' },
  ]);
  await wait(2500);
  await press();
  expect(onPress).toHaveBeenCalledTimes(2);

  await screen.rerender(offer('blue', 'scarf', 45));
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
  for (const price of [6, 21]) {
    await wait(50);
    await act(async () => setPrice(price));
  }
  await release();
  expect(onPress).toHaveBeenLastCalledWith(5);

  await fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenLastCalledWith(21);
  await wait(600);
  await tap();
  expect(onPress).toHaveBeenLastCalledWith(21);
});
