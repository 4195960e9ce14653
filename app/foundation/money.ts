import type { Amount } from './records/common';
import { groupDigits } from './text';

type ArrivedAmount = Amount | null | undefined;

const LEADING_NUMBER = /^[-+]?(\d+\.?\d*|\.\d+)/;
const NUMBER = /^[\d,]*(\.\d+(e-\d+)?)?/;

/** Halves go away from zero, also those that binary fractions leave a hair short. */
const roundCents = (cents: number) =>
  Math.sign(cents) * Math.round(Number(Math.abs(cents).toFixed(6))) || 0;

/** The cents of `19.99`, `"$19.99"` or `"1,299.00"`; nothing when there is no amount to read. */
export function readCents(amount: ArrivedAmount): number | undefined {
  const dollars =
    typeof amount === 'string'
      ? Number(LEADING_NUMBER.exec(amount.replace(/[$,\s]/g, ''))?.[0])
      : (amount ?? NaN);
  return Number.isFinite(dollars) ? roundCents(dollars * 100) : undefined;
}

/** As `readCents`, where no amount counts as none to pay. */
export const toCents = (amount: ArrivedAmount) => readCents(amount) ?? 0;

/** The plain number that requests and analytics events carry. */
export const toDollars = (amount: ArrivedAmount) => toCents(amount) / 100;

export const sumCents = (amounts: readonly ArrivedAmount[]) =>
  amounts.reduce<number>((sum, amount) => sum + toCents(amount), 0);

/** A computed amount with two decimals and no "$". Fractions of a cent are rounded. */
export const centsToText = (cents: number) => (roundCents(cents) / 100).toFixed(2);

/** "1299.50" for a payment service: no "$" and no commas. Empty when there is no amount. */
export function plainAmount(amount: ArrivedAmount) {
  const cents = readCents(amount);
  return cents === undefined ? '' : centsToText(cents);
}

/**
 * An amount for the screen: exactly one "$", thousands separators, and two decimals if it has a
 * fraction. Words such as "FREE" stay words.
 */
export function showAmount(amount: ArrivedAmount): string {
  const text = String(amount ?? '')
    .replaceAll('$', '')
    .trim();
  const cents = readCents(amount);
  if (cents === undefined) return typeof amount === 'string' ? text : '';

  const figure = text
    .replace(/^[-+]\s*/, '')
    .replace(NUMBER, (number) =>
      groupDigits(number.includes('.') ? centsToText(Math.abs(cents)) : number.replaceAll(',', '')),
    );
  return `${cents < 0 ? '-' : ''}$${figure}`;
}

/** A computed amount as the shopper sees it: "$1,299.50". */
export const formatCents = (cents: number) => showAmount(centsToText(cents));
