import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { noteTouch } from '@/components/basics/taps';
import { freezeTimers } from '@/testing/timers';
import type { Standing } from '../live/standing';
import { BidNowMaxBid } from './BidNowMaxBid';

const lot = { auctionId: '1', sku: '2', name: 'Ring', isLSP: false };
const onBid = jest.fn().mockResolvedValue('failed');
const controls = (nextBid: number) => (
  <BidNowMaxBid lot={lot} standing={{ nextBid, increment: 1 } as Standing} onBid={onBid} />
);

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());

it.each([
  ['during the touch', 8, -50, undefined, 5],
  ['just before it', 8, 100, undefined, 5],
  ['long enough before it', 8, 200, undefined, 8],
  ['far more, a second before it', 200, 1000, undefined, 5],
  ['far more, two seconds before it', 200, 2000, undefined, 200],
  ['and the shopper has entered more', 21, 100, '60', 60],
  ['and the shopper has entered less', 21, -50, '8', 8],
])('a rival bids %s', async (_case, nextBid, msBefore, entered, sent) => {
  const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
  const touch = () => noteTouch({ x: 1, y: 1, at: performance.now(), byMouse: false });
  const { rerender } = await render(controls(5));
  await wait(10_000);
  if (entered) await fireEvent.changeText(screen.getByLabelText('Bid amount'), entered);

  if (msBefore < 0) touch();
  await wait(1);
  await rerender(controls(nextBid));
  await wait(Math.abs(msBefore));
  if (msBefore > 0) touch();
  await fireEvent.press(screen.getByRole('button', { name: 'Max Bid' }), {
    nativeEvent: { changedTouches: [{}] },
  });

  expect(onBid.mock.lastCall[0]).toMatchObject({ method: 'maxBid', amount: sent });
});
