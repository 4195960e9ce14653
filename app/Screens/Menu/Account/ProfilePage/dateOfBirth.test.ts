/*
 * Pins down how typed text gets its slashes and which dates of birth pass. Each date check brings
 * its own `today`, so no result depends on the clock.
 */
import { checkValidDate, withSlashes } from './dateOfBirth';

// `4/121` keeps its one-digit day and gains just the second slash, while `120/12/2001` fits
// neither slash pattern and stays as typed.
it.each([
  ['2', '2'],
  ['201', '20/1'],
  ['20/1x2', '20/12'],
  ['20/122', '20/12/2'],
  ['20122001', '20/12/2001'],
  ['4/121', '4/12/1'],
  ['4.12.1985', '4/12/1985'],
  ['4 - 12 - 1985', '4/12/1985'],
  ['0/12/2001', '0/12/2001'],
  ['120/12/2001', '120/12/2001'],
  ['2012/2001', '20/12/2001'],
  ['20/122001', '20/12/2001'],
])('writes %s as %s', (typed, text) => {
  expect(withSlashes(typed)).toBe(text);
});

// Months count from 0 in `new Date`, so 5 is June. Someone born on 29/02/2012 turns 13 on 28
// February 2025: refused on the 27th, accepted on the 28th.
it.each([
  ['', new Date(2026, 5, 14), 'invalidDate'],
  ['31/04/2001', new Date(2026, 5, 14), 'invalidDate'],
  ['29/02/2001', new Date(2026, 5, 14), 'invalidDate'],
  ['29/02/2000', new Date(2026, 5, 14), undefined],
  ['14/06/2013', new Date(2026, 5, 14), undefined],
  ['4/6/2013', new Date(2026, 5, 14), undefined],
  ['15/06/2013', new Date(2026, 5, 14, 23, 59), 'tooYoung'],
  ['01/01/2030', new Date(2026, 5, 14), 'tooYoung'],
  ['29/02/2012', new Date(2025, 1, 27), 'tooYoung'],
  ['29/02/2012', new Date(2025, 1, 28), undefined],
])('judges "%s" on %p as %s', (text, today, fault) => {
  expect(checkValidDate(text, today)).toBe(fault);
});
