import { correctClock, currentTime } from './clock';

const NOON = Date.UTC(2026, 11, 26, 12);
const MINUTE = 60_000;

const header = (time: number) => new Date(time).toUTCString();

/** How far the corrected time is from the phone's, after responses that took `trip` ms. */
function offsetAfter(headers: (string | undefined)[], trip = 100) {
  for (const each of headers) {
    const sentAt = Date.now();
    jest.setSystemTime(sentAt + trip);
    correctClock(each, sentAt);
  }
  return currentTime() - Date.now();
}

beforeEach(() => {
  jest.useFakeTimers({ now: NOON });
  correctClock(header(NOON), NOON);
});

it('leaves a phone that is right alone, and follows one that is not', () => {
  expect(offsetAfter([header(NOON), header(NOON)])).toBe(0);

  const behind = offsetAfter([header(NOON + 6 * MINUTE)]);
  expect(Math.abs(behind - 6 * MINUTE)).toBeLessThan(1000);
  const ahead = offsetAfter([header(NOON - 6 * MINUTE)]);
  expect(Math.abs(ahead + 6 * MINUTE)).toBeLessThan(1000);
});

it('learns nothing from a response without a date, or one that the phone slept through', () => {
  const offset = offsetAfter([header(NOON + 6 * MINUTE)]);
  expect(offsetAfter([undefined, 'yesterday'])).toBe(offset);
  expect(offsetAfter([header(Date.now() + offset)], 60 * MINUTE)).toBe(offset);
});
