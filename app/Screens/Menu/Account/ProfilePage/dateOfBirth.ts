/* The field writes a date as DD/MM/YYYY, the back end as YYYY-MM-DD. Neither has a time zone. */
import { addYears } from 'date-fns/addYears';
import { format } from 'date-fns/format';
import { subYears } from 'date-fns/subYears';
import { isValidDate, MINIMUM_AGE } from '@/foundation/validation/dates';

export const toFieldText = (isoDate: string) => isoDate.split('-').reverse().join('/');
const withZeros = (text: string) => text.replace(/\b\d\b/g, '0$&');

export const toIsoDate = (text: string) => withZeros(text).split('/').reverse().join('-');

export const textOfDay = (day: Date) => format(day, 'dd/MM/yyyy');

/** Midnight on the device's calendar, or undefined if the text is no real date. */
export const dayOfText = (text: string) =>
  isValidDate(withZeros(text)) ? new Date(`${toIsoDate(text)}T00:00:00`) : undefined;

/** Puts slashes between the digits. Those that are there stay, so that a digit can be corrected. */
export const withSlashes = (typed: string) =>
  typed
    .replace(/[^\d/. -]/g, '')
    .replace(/\D+/g, '/')
    .replace(/^(\d\d)(?=\d+$|\d\d\/)/, '$1/')
    .replace(/^(\d*\/\d\d)(?=\d+$)/, '$1/');

export const latestBirthday = (today = new Date()) => subYears(today, MINIMUM_AGE);

/** The dictionary key of what is wrong with a date of birth, if anything. */
export function checkValidDate(text: string, today = new Date()) {
  const birthday = dayOfText(text);
  if (!birthday) return 'invalidDate';
  // `addYears` takes 29 February to the 28th in a year without that day.
  return addYears(birthday, MINIMUM_AGE) > today ? 'tooYoung' : undefined;
}
