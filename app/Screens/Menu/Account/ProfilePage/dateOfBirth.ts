/* The field writes a date as DD/MM/YYYY, the back end as YYYY-MM-DD. Neither has a time zone. */
import { addYears } from 'date-fns/addYears';
import { format } from 'date-fns/format';
import { subYears } from 'date-fns/subYears';
import { digitsOnly } from '@/components/fields/checks';
import { isValidDate, MINIMUM_AGE } from '@/foundation/validation/dates';

export const toFieldText = (isoDate: string) => isoDate.split('-').reverse().join('/');
export const toIsoDate = (text: string) => text.split('/').reverse().join('-');

export const textOfDay = (day: Date) => format(day, 'dd/MM/yyyy');

/** Midnight on the device's calendar, or undefined if the text is no real date. */
export const dayOfText = (text: string) =>
  isValidDate(text) ? new Date(`${toIsoDate(text)}T00:00:00`) : undefined;

/** Puts slashes between the digits, and a zero before the one of "4/". */
export function withSlashes(typed: string) {
  const digits = digitsOnly(typed.replace(/(?<!\d)(?=\d\D$)/, '0'));
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4)].filter(Boolean).join('/');
}

export const latestBirthday = (today = new Date()) => subYears(today, MINIMUM_AGE);

/** The dictionary key of what is wrong with a date of birth, if anything. */
export function checkValidDate(text: string, today = new Date()) {
  const birthday = dayOfText(text);
  if (!birthday) return 'invalidDate';
  // `addYears` takes 29 February to the 28th in a year without that day.
  return addYears(birthday, MINIMUM_AGE) > today ? 'tooYoung' : undefined;
}
