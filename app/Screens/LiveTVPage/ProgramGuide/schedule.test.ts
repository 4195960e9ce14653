/*
 * Pins the hour text at midnight and noon, where hours % 12 is 0, and weeks that cross the end of
 * a month or year.
 */
import { hourText, weekOf } from './schedule';

test.each([
  [0, '12:00 AM'],
  [2, '02:00 AM'],
  [12, '12:00 PM'],
  [22, '10:00 PM'],
])('%d:59 belongs to the slot %p', (hour, text) => {
  expect(hourText(new Date(2026, 4, 21, hour, 59))).toBe(text);
});

test.each([
  [new Date(2026, 2, 31), [29, 30, 31, 1, 2, 3, 4]],
  [new Date(2027, 0, 2), [27, 28, 29, 30, 31, 1, 2]],
])('a week runs across the end of a month (%#)', (today, days) => {
  expect(weekOf(today)).toEqual(days);
});
