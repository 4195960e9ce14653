import { differenceInDays } from 'date-fns/differenceInDays';
import { differenceInHours } from 'date-fns/differenceInHours';
import { differenceInMinutes } from 'date-fns/differenceInMinutes';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { differenceInSeconds } from 'date-fns/differenceInSeconds';
import { differenceInWeeks } from 'date-fns/differenceInWeeks';
import { differenceInYears } from 'date-fns/differenceInYears';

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

type Moment = Date | string | number;

export const DateDifference = {
  /** First minus second in whole units; 0 when either is no date. */
  getDifference: (first: Moment, second: Moment, unit: keyof typeof differenceIn) =>
    differenceIn[unit](first, second) || 0,
};

/** Calls back once the calls have rested for `wait` ms, with the arguments of the last one. */
export function debounce<Args extends unknown[]>(callback: (...args: Args) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args: Args) => {
    clearTimeout(timer);
    timer = setTimeout(() => callback(...args), wait);
  };
}
