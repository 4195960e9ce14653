export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export const capitalizeAndRemoveSpaces = (text: string) => text.replace(/\s/g, '').toUpperCase();

const emptyElement = /<(\w+)(?:\s[^>]*)?>\s*<\/\1>/g;

/** Drops every "&nbsp;" and every empty element, also those that dropping others leaves empty. */
export function cleanHTML(html?: string | null): string {
  let cleaned = (html ?? '').replaceAll('&nbsp;', '');
  while (cleaned.search(emptyElement) >= 0) cleaned = cleaned.replace(emptyElement, '');
  return cleaned;
}

/** Stars in place of the first twelve digits. */
export function FormatPaymentCardNumber(cardNumber?: string | null): string {
  if (!cardNumber) return '';
  return `**** **** **** ${cardNumber.replace(/\D/g, '').slice(12)}`.trim();
}

/** For a field that may arrive as a number, as null, as an empty record or not at all. */
export const asText = (value: string | number | null | undefined) =>
  typeof value === 'object' ? '' : `${value ?? ''}`;

/** Nothing unless the value is a string. */
export const readText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** "1299.50" as "1,299.50" */
export const groupDigits = (number: string) => number.replace(/\B(?=(\d{3})+(?!\d))/g, ',');

/** "1 Item", "0 Items", "1,234 Items" */
export const countOf = (count: number | string, one: string) =>
  `${groupDigits(`${count}`)} ${one}${Number(count) === 1 ? '' : 's'}`;

/** A flag of a live message, which may arrive as text. Responses have real ones. */
export const readFlag = (value: unknown) =>
  ({ true: true, false: false })[String(value)] as boolean | undefined;

const plainWords = (text: string | null | undefined) =>
  asText(text)
    .replace(/[\s().+-]/g, '')
    .toLowerCase();

/** Whatever the capitals, blanks and dashes: the back end may spell a text in its own way. */
export const sameWords = (one: string | null | undefined, other: string | null | undefined) =>
  plainWords(one) === plainWords(other);

export const joinPresent = (parts: (string | number | null | undefined)[], separator = ' ') =>
  parts.map(asText).filter(Boolean).join(separator);
