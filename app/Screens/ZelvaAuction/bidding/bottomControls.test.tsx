import { fireEvent, render, screen } from '@testing-library/react-native';
import { noteTouch } from '@/components/basics/taps';
import { freezeTimers } from '@/testing/timers';
import { noteBid } from './attention';
import { PayNowButtonComponent } from './bottomControls';

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());

test.each([
  ['while they bid takes no tap at once', 1300, 0],
  ['after a rest does', 1600, 1],
])('"Pay Now" that comes %s', async (_case, rest, presses) => {
  const onPay = jest.fn();
  noteBid();
  jest.advanceTimersByTime(rest);
  await render(<PayNowButtonComponent onPressPayNow={onPay} />);
  jest.advanceTimersByTime(1300);
  noteTouch({ x: 1, y: 1, at: performance.now(), reach: 40 });
  await fireEvent.press(screen.getByRole('button'), { nativeEvent: { changedTouches: [{}] } });
  expect(onPay).toHaveBeenCalledTimes(presses);
});
