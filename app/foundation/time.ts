import { differenceInDays } from 'date-fns/differenceInDays';
import { differenceInHours } from 'date-fns/differenceInHours';
import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { differenceInSeconds } from 'date-fns/differenceInSeconds';
import { differenceInWeeks } from 'date-fns/differenceInWeeks';
import { differenceInYears } from 'date-fns/differenceInYears';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import { parseISO } from 'date-fns/parseISO';

export const TimeInMinutes = { twentyFourHrs: 1440, twelveHrs: 720 } as const;

const differenceIn = {
  years: differenceInYears,
  months: differenceInMonths,
  weeks: differenceInWeeks,
  days: differenceInDays,
  hours: differenceInHours,
  minutes: differenceInMinutes,
  seconds: differenceInSeconds,
};

type Moment = Date | string | number | null | undefined;

/** What the back end sends besides ISO 8601. Hermes' own `Date` can parse none of them. */
const DATE_PATTERNS = ['M/d/yyyy h:mm a', 'M/d/yyyy h:mm:ss a', 'M/d/yyyy', 'MMMM d, yyyy'];

function parseText(text: string) {
  if (/^\d{11,}$/.test(text)) return new Date(Number(text));
  if (/^\d{4}-/.test(text)) return parseISO(text);
  return DATE_PATTERNS.map((pattern) => parse(text, pattern, 0)).find(isValid);
}

/**
 * Reads ISO 8601, "12/26/2026", "12/26/2026 6:05 PM", "Dec 26, 2026" and milliseconds since 1970.
 * A text without a zone is local time. Use this instead of `new Date(text)`.
 */
export function readDate(moment: Moment): Date | undefined {
  const date = typeof moment === 'string' ? parseText(moment.trim()) : new Date(moment ?? NaN);
  return isValid(date) ? date : undefined;
}

/** "Mar 05, 2026", or another date-fns pattern, in the phone's time zone. Nothing for no date. */
export function showDate(moment: Moment, pattern = 'MMM dd, yyyy') {
  const date = readDate(moment);
  return date && format(date, pattern);
}

export const DateDifference = {
  /** First minus second in whole units; 0 when either is no date. */
  getDifference: (first: Moment, second: Moment, unit: keyof typeof differenceIn) =>
    differenceIn[unit](readDate(first) ?? NaN, readDate(second) ?? NaN) || 0,
};

/** Calls back once the calls have rested for `wait` ms, with the arguments of the last one. */
export function debounce<Args extends unknown[]>(callback: (...args: Args) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args: Args) => {
    clearTimeout(timer);
    timer = setTimeout(() => callback(...args), wait);
  };
}
