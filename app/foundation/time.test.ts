import { DateDifference, debounce } from './time';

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
