import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { noteTouch } from '@/components/basics/taps';
import { Button } from '@/components/buttons/Button';
import { freezeTimers } from '@/testing/timers';
import { noteBid } from './attention';
import { useKnownAmount } from './useAmount';

let known: number | undefined;
function Offer({ isNew }: { isNew: boolean }) {
  const { offer } = useKnownAmount(102, { isNew, heardAfterMs: 700 });
  return <Button title="Bid $102" onPress={() => (known = offer(102).known)} />;
}

beforeAll(() => freezeTimers());
afterAll(() => jest.useRealTimers());

it.each([
  ['a finger that taps on', 'does not know the amount of a new sheet', true, [{}], 0],
  ['a finger that taps on', 'knows what the page showed before', false, [{}], 102],
  ['a screen reader', 'has said the amount of a new sheet', true, [], 102],
])('%s %s', async (_who, _what, isNew, changedTouches, expected) => {
  noteBid();
  await render(<Offer isNew={isNew} />);
  await act(async () => jest.advanceTimersByTime(800));
  if (changedTouches.length > 0) noteTouch({ x: 1, y: 1, at: performance.now(), reach: 40 });
  await fireEvent.press(screen.getByRole('button'), { nativeEvent: { changedTouches } });
  expect(known).toBe(expected);
});
