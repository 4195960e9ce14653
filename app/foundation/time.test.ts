import { DateDifference, debounce, readDate, showDate } from './time';

test.each([
  ['03/09/2024 6:05 PM', new Date(2024, 2, 9, 18, 5)],
  ['12/26/2026', new Date(2026, 11, 26)],
  ['Dec 26, 2026', new Date(2026, 11, 26)],
  ['March 05, 2026', new Date(2026, 2, 5)],
  ['2001-12-20', new Date(2001, 11, 20)],
  ['2026-03-05T10:00:00-06:00', new Date(Date.UTC(2026, 2, 5, 16))],
  [1772726400000, new Date(Date.UTC(2026, 2, 5, 16))],
  ['1772726400000', new Date(Date.UTC(2026, 2, 5, 16))],
  ['02/30/2026', undefined],
  ['Invalid date', undefined],
  ['', undefined],
  [null, undefined],
])('%p is read as %p', (sent, date) => {
  expect(readDate(sent)).toEqual(date);
});

test('a date shows in the local time zone, and what is no date not at all', () => {
  expect(showDate(new Date(2026, 2, 5, 23, 59).toISOString())).toBe('Mar 05, 2026');
  expect(showDate('soon')).toBeUndefined();
});

test.each([
  ['2024-06-19', '2011-06-20', 'years', 12],
  ['2024-06-18', '2024-06-20', 'days', -2],
  ['someday', '2024-06-20', 'days', 0],
] as const)('%s minus %s in %s is %d', (first, second, unit, difference) => {
  expect(DateDifference.getDifference(first, second, unit)).toBe(difference);
});

test('a debounced function is called once, one wait after the last call', () => {
  jest.useFakeTimers();
  const search = jest.fn();
  const type = debounce(search, 300);

  for (const text of ['r', 'ri', 'ring']) {
    type(text);
    jest.advanceTimersByTime(299);
  }
  expect(search).not.toHaveBeenCalled();

  jest.advanceTimersByTime(1);
  expect(search.mock.calls).toEqual([['ring']]);
});
