import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { noteTouch } from '@/components/basics/taps';
import { changeAppState } from '@/testing/facilities/appState';
import { freezeTimers } from '@/testing/timers';
import type { Standing } from '../live/standing';
import { BidNowMaxBid } from './BidNowMaxBid';
import type { Bid, BidVerdict } from './bidRules';
import { isKnown, isRepeated, sendAlone } from './latestBids';

interface Case {
  leader?: string;
  heardAfterMs?: number;
  typed?: string;
}

let auction = 0;
let outcome: number | 'told' | 'ignored';
let respond: () => Promise<BidVerdict>;
const onBid = async (bid: Bid) => {
  const isIgnored = isRepeated(bid, { customerNo: 'me', firstName: '' });
  outcome = isIgnored ? 'ignored' : isKnown(bid) ? bid.amount : 'told';
  if (outcome !== 'told' && !isIgnored) void sendAlone(bid, respond);
  return 'failed' as const;
};
const controls = (nextBid: number, { leader, heardAfterMs, typed }: Case = {}) => (
  <BidNowMaxBid
    lot={{ auctionId: `${auction}`, sku: '2', name: 'Ring', isLSP: false }}
    standing={{ currentBid: nextBid - 1, nextBid, increment: 1, leader } as Standing}
    heardAfterMs={heardAfterMs}
    enteredAmounts={new Map([[`${auction}`, typed]])}
    onBid={onBid}
  />
);

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());
beforeEach(() => {
  auction += 1;
  respond = async () => ({ kind: 'refused', message: '' });
  jest.advanceTimersByTime(10_000);
});

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const touch = (y = 1) => noteTouch({ x: 1, y, at: performance.now(), reach: 40 });
const press = (name: string, changedTouches: object[]) =>
  fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { changedTouches } });
const release = (name = 'Max Bid') => press(name, [{}]);
const pressByKey = () => press('Max Bid', []);

it.each([
  ['a few steps more during the touch', 8, -50, undefined, 8],
  ['a few steps more just before it', 8, 100, undefined, 8],
  ['far more half a second before it', 200, 500, undefined, 'told'],
  ['far more a second before it', 200, 1000, undefined, 200],
  ['and the shopper has typed more', 21, 100, '60', 60],
  ['and the shopper has typed a little less', 9, -50, '8', 'told'],
])('a rival bids %s', async (_case, nextBid, msBefore, entered, expected) => {
  const { rerender } = await render(controls(5));
  await wait(10_000);
  if (entered) await fireEvent.changeText(screen.getByLabelText('Bid amount'), entered);

  if (msBefore < 0) touch();
  await wait(1);
  await rerender(controls(nextBid));
  await wait(Math.abs(msBefore));
  if (msBefore > 0) touch();
  await release();
  expect(outcome).toBe(expected);
  await wait(1000);
  touch();
  await release();
  expect(outcome).toBe(expected === 'told' ? nextBid : expected);
});

it.each([
  [101, 1000, 'told'],
  [101, 2500, 101],
  [9, 100, 9],
])('after "+", a rival makes it $%d, %d ms before the press', async (nextBid, ms, expected) => {
  const { rerender } = await render(controls(5));
  await wait(10_000);
  touch(300);
  await release('Increase bid');
  await rerender(controls(nextBid));
  await wait(ms);
  touch();
  await release();
  expect(outcome).toBe(expected);
  await wait(800);
  touch();
  await release();
  expect(outcome).toBe(nextBid);
});

it.each([
  ['"Done" replaces an entered amount that a rival has passed', true, 81, 81],
  ['"Done" replaces one that a rival has just passed', true, 29, 29],
  ['"+" steps up from a leap that has just come', false, 81, 82],
])('%s, which a press then tells', async (_case, isTyped, next, expected) => {
  const { rerender } = await render(controls(5));
  await wait(10_000);
  const field = screen.getByLabelText('Bid amount');
  if (isTyped) {
    await fireEvent(field, 'focus', {});
    await fireEvent.changeText(field, '26');
  }
  await rerender(controls(next));
  await wait(300);
  touch(300);
  if (isTyped) for (const event of ['submitEditing', 'blur']) await fireEvent(field, event);
  else await release('Increase bid');
  await wait(1000);
  touch();
  await release();
  expect(outcome).toBe('told');
  await wait(800);
  touch();
  await release();
  expect(outcome).toBe(expected);
});

it.each([
  ['an emptied field is bid once it can have been read', '', 5, 5],
  ['a typed amount that a rival has passed is told first', '26', 29, 'told'],
])('what has replaced %s', async (_case, typed, next, expected) => {
  const { rerender } = await render(controls(5));
  const field = screen.getByLabelText('Bid amount');
  await fireEvent(field, 'focus', {});
  await fireEvent.changeText(field, typed);
  await rerender(controls(next));
  for (const event of ['submitEditing', 'blur']) await fireEvent(field, event);
  await wait(3000);
  touch();
  await release();
  expect(outcome).toBe(expected);
});

it.each([
  ['typed', '26', false],
  ['only touched', undefined, false],
  ['only touched, as in a browser', undefined, true],
])('asks before it bids more than a field shows that was %s', async (_case, typed, isLeftFirst) => {
  const { rerender } = await render(controls(5));
  await wait(10_000);
  const field = screen.getByLabelText('Bid amount');
  await fireEvent(field, 'focus', {});
  if (typed) await fireEvent.changeText(field, typed);
  await rerender(controls(29));
  await wait(5000);
  touch();
  if (isLeftFirst) await fireEvent(field, 'blur');
  await release();
  expect(outcome).toBe('told');
  await fireEvent(field, 'blur');
  await wait(800);
  touch();
  await release();
  expect(outcome).toBe(29);
});

it('asks before it bids more than a limit that was passed while the app was away', async () => {
  const { rerender } = await render(controls(5));
  const field = screen.getByLabelText('Bid amount');
  await fireEvent(field, 'focus', {});
  await fireEvent.changeText(field, '26');
  for (const event of ['submitEditing', 'blur']) await fireEvent(field, event);
  await wait(3000);
  await changeAppState('background');
  await rerender(controls(29));
  await wait(60_000);
  await changeAppState('active');
  await wait(1500);
  touch();
  await release();
  expect(outcome).toBe('told');
});

it('tells of an amount that has passed a typed limit before the card came back', async () => {
  await render(controls(29, { typed: '26' }));
  await wait(2500);
  touch();
  await release();
  expect(outcome).toBe('told');
  await wait(800);
  touch();
  await release();
  expect(outcome).toBe(29);
});

it('tells a new amount once, even if the last bid is answered then', async () => {
  let answer = () => {};
  respond = () =>
    new Promise((resolve) => (answer = () => resolve({ kind: 'refused', message: '' })));
  const { rerender } = await render(controls(5));
  await wait(1000);
  touch();
  await release();
  await wait(1000);
  await rerender(controls(200));
  await wait(200);
  touch();
  await release();
  expect(outcome).toBe('told');
  await wait(400);
  answer();
  await wait(500);
  touch();
  await release();
  expect(outcome).toBe(200);
});

it('asks before it bids more than a limit that was too low when it was typed', async () => {
  await render(controls(55));
  await wait(10_000);
  const field = screen.getByLabelText('Bid amount');
  await fireEvent(field, 'focus', {});
  await fireEvent.changeText(field, '28');
  await wait(500);
  for (const event of ['submitEditing', 'blur']) await fireEvent(field, event);
  await wait(1000);
  touch();
  await release();
  expect(outcome).toBe('told');
});

it.each([
  [200, Infinity, 2300],
  [600, Infinity, 2700],
  [700, Infinity, 1050],
  [1000, Infinity, 1500],
  [1300, Infinity, 1950],
  [1600, Infinity, 800],
  [700, 1500, 1050],
])(
  'who taps every %d ms, while a rival leaps every %d ms, bids that after %d ms',
  async (tapsEvery, leapsEvery, expected) => {
    const { rerender } = await render(controls(5));
    let [price, ms] = [5, -3 * tapsEvery];
    while (ms < 9000 && (price === 5 || outcome !== price)) {
      ms += 50;
      await wait(50);
      if (ms >= 0 && ms % leapsEvery === 0) await rerender(controls((price += 10)));
      if ((ms - tapsEvery / 2) % tapsEvery !== 0) continue;
      touch();
      await release();
    }
    expect(ms).toBe(expected);
  },
);

it('bids what is shown for whoever has been swiping through the page', async () => {
  const { rerender } = await render(controls(5));
  touch();
  await release();
  for (const nextBid of [5, 200, 200, 200]) {
    await wait(1000);
    await rerender(controls(nextBid));
    touch(300);
  }
  await wait(600);
  touch();
  await release();
  expect(outcome).toBe(200);
});

it('by ear, a bid on one auction leaves no doubt about the amount of the next', async () => {
  const { rerender } = await render(controls(45));
  await wait(2000);
  await pressByKey();
  expect(outcome).toBe(45);
  auction += 1;
  await rerender(controls(46));
  await wait(1200);
  await pressByKey();
  expect(outcome).toBe(46);
});

it.each([
  ['tells of a leap first where no bid is spoken of', undefined, 'told'],
  ['bids a leap where each bid is spoken of', 2500, 200],
])('a keyboard or screen reader %s', async (_case, heardAfterMs, expected) => {
  const { rerender } = await render(controls(5, { heardAfterMs }));
  const pressAfter = async (nextBid: number, ms: number) => {
    await wait(1);
    await rerender(controls(nextBid, { heardAfterMs }));
    await wait(ms);
    await pressByKey();
    return outcome;
  };
  expect(await pressAfter(5, 0)).toBe(5);
  expect(await pressAfter(9, 0)).toBe(9);
  expect(await pressAfter(200, 6000)).toBe(expected);
  expect(await pressAfter(201, 1000)).toBe(201);
  expect(await pressAfter(300, 1000)).toBe('told');
  expect(await pressAfter(300, 200)).toBe('told');
  expect(await pressAfter(300, 900)).toBe(300);
});

it.each([
  ['has leapt shortly before', 3000, 'told'],
  ['has leapt long before', 20_000, 200],
])('whoever comes to an amount by ear that %s', async (_case, ms, expected) => {
  const { rerender } = await render(controls(5));
  await rerender(controls(200));
  await wait(ms);
  await pressByKey();
  expect(outcome).toBe(expected);
});

it.each([
  [200, 'told'],
  [1000, 200],
])('%d ms after the Tab key has come to a new amount', async (ms, expected) => {
  const { rerender } = await render(controls(5));
  await rerender(controls(200));
  await fireEvent(screen.getByRole('button', { name: 'Max Bid' }), 'focus');
  await wait(ms);
  await pressByKey();
  expect(outcome).toBe(expected);
});

it('by ear, a lower limit replaces the one that was heard', async () => {
  const { rerender } = await render(controls(5));
  const field = screen.getByLabelText('Bid amount');
  await fireEvent.changeText(field, '40');
  await fireEvent(screen.getByRole('button', { name: 'Max Bid' }), 'focus');
  await fireEvent.changeText(field, '28');
  await rerender(controls(29));
  await wait(3000);
  await pressByKey();
  expect(outcome).toBe('told');
});

it.each([
  ['has just bid', 1000, undefined, 'ignored'],
  ['has rested', 1600, undefined, 7],
  ['has entered more', 300, '9', 9],
])('a leader who %s and presses again', async (_case, ms, entered, expected) => {
  const { rerender } = await render(controls(5));
  await wait(10_000);
  touch();
  await release();
  await rerender(controls(7, { leader: 'me' }));
  await wait(ms);
  if (entered) await fireEvent.changeText(screen.getByLabelText('Bid amount'), entered);
  touch();
  await release();
  expect(outcome).toBe(expected);
});

it.each([
  ['before the news of the lead', 0, undefined],
  ['as a slow response comes', 1600, 'me'],
])('whoever presses again %s bids nothing more', async (_case, responseMs, leader) => {
  const accepted = { kind: 'accepted', message: '' } as const;
  respond = () => new Promise((resolve) => setTimeout(() => resolve(accepted), responseMs));
  const { rerender } = await render(controls(5));
  await wait(10_000);
  touch();
  await release();
  await wait(responseMs);
  if (leader) await rerender(controls(6, { leader }));
  await wait(100);
  touch();
  await release();
  expect(outcome).toBe('ignored');
});
