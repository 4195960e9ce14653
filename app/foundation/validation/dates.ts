export const MINIMUM_AGE = 13;

interface CalendarDay {
  day: number;
  month: number;
  year: number;
}

function readDay(text: string): CalendarDay | undefined {
  const match = /^(\d{2})\/(\d{2})\/(\d{4})$/.exec(text);
  if (!match) return undefined;
  return { day: Number(match[1]), month: Number(match[2]), year: Number(match[3]) };
}

const isLeapYear = (year: number) => (year % 4 === 0 && year % 100 !== 0) || year % 400 === 0;

/** 0 for a month that does not exist. */
const daysInMonth = ({ month, year }: CalendarDay) =>
  [31, isLeapYear(year) ? 29 : 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31][month - 1] ?? 0;

function ageOn(today: Date, { day, month, year }: CalendarDay): number {
  const thisMonth = today.getMonth() + 1;
  const birthdayAhead = thisMonth < month || (thisMonth === month && today.getDate() < day);
  return today.getFullYear() - year - (birthdayAhead ? 1 : 0);
}

/** Whether the text is a day of the calendar, written DD/MM/YYYY. */
export function isValidDate(text: string): boolean {
  const date = readDay(text);
  return date !== undefined && date.day >= 1 && date.day <= daysInMonth(date);
}

/** `true`, or what is wrong with the date of birth. Only February's length is checked. */
export function ValidateDOB(text: string, today = new Date()): true | string {
  const birth = readDay(text);
  if (!birth) return 'Invalid DOB format. Please use DD/MM/YYYY.';
  const { day, month, year } = birth;
  if (day < 1 || day > 31) return 'Invalid day. Please enter a day between 1 and 31.';
  if (month < 1 || month > 12) return 'Invalid month. Please enter a month between 1 and 12.';
  if (month === 2 && day > daysInMonth(birth)) {
    return `Invalid date for February. Please enter a day between 1 and ${daysInMonth(birth)}.`;
  }
  if (year > today.getFullYear())
    return 'Invalid date. Please enter a date in the past or present.';
  if (ageOn(today, birth) < MINIMUM_AGE) {
    return `You must be ${MINIMUM_AGE} years old or above to proceed.`;
  }
  return true;
}
