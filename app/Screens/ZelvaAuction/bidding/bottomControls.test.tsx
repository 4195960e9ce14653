/*
 * Checks on a frozen clock that "Pay Now" ignores an early tap if it appears soon after a bid.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { noteTouch } from '@/components/basics/taps';
import { freezeTimers } from '@/testing/timers';
import { noteBid } from './attention';
import { PayNowButtonComponent } from './bottomControls';

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());

test.each([
  ['soon after their last bid takes no tap at once', 4000, 0],
  ['later does', 5100, 1],
])('"Pay Now" that comes %s', async (_case, rest, presses) => {
  const onPay = jest.fn();
  noteBid();
  jest.advanceTimersByTime(rest);
  // Mounting settles the case: 4000 ms is within the 5000 that hasJustBid allows, 5100 isn't. The
  // time that passes afterwards doesn't change it.
  await render(<PayNowButtonComponent onPressPayNow={onPay} />);
  jest.advanceTimersByTime(1300);
  noteTouch({ x: 1, y: 1, at: performance.now(), reach: 40 });
  await fireEvent.press(screen.getByRole('button'), { nativeEvent: { changedTouches: [{}] } });
  expect(onPay).toHaveBeenCalledTimes(presses);
});
