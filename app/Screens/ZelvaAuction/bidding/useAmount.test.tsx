import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { noteTouch } from '@/components/basics/taps';
import { Button } from '@/components/buttons/Button';
import { freezeTimers } from '@/testing/timers';
import { noteBid } from './attention';
import { useKnownAmount } from './useAmount';

let known: number | undefined;
function Offer({ isNews }: { isNews: boolean }) {
  const { offer } = useKnownAmount(102, { isNews });
  return <Button title="Bid $102" onPress={() => (known = offer(102).known)} />;
}

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());

it.each([
  ['a new sheet is not known yet', true, 0],
  ['a page that showed it before is known', false, 102],
])('to whoever taps on, an amount in %s', async (_case, isNews, expected) => {
  noteBid();
  await render(<Offer isNews={isNews} />);
  await act(async () => jest.advanceTimersByTime(800));
  noteTouch({ x: 1, y: 1, at: performance.now(), reach: 40 });
  await fireEvent.press(screen.getByRole('button'), { nativeEvent: { changedTouches: [{}] } });
  expect(known).toBe(expected);
});
