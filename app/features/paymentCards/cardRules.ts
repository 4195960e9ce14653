import cardValidator from 'card-validator';
import { atMost, type Check, required } from '@/components/fields/checks';
import { CARD_NUMBER_LENGTH } from '@/components/fields/formatCreditCardNumber';
import type { CardAddRequest } from '@/foundation/payloads/account';
import type { SavedCard, CardEditRequest } from '@/foundation/records/wallet';
import { asText } from '@/foundation/text';

const ACCEPTED = ['visa', 'mastercard', 'american-express', 'discover'] as const;
const LAST_YEAR = 2061;

export type AcceptedBrand = (typeof ACCEPTED)[number];

/** A new card as it was typed, with the brand of its number as `type`. */
export type CardEntry = CardAddRequest['cardInfo'];

interface Expiry {
  month: string;
  year: string;
}

export const nameRequired = required('Please enter name');

const EXPIRY_INVALID = 'Invalid Expiry Date';

const BRANDS_BY_CODE = new Map<string, AcceptedBrand>([
  ['visa', 'visa'],
  ['master card', 'mastercard'],
  ['amex', 'american-express'],
  ['discover', 'discover'],
]);

/** The brand of a saved card, by its `cardTypeCode`. */
export const brandOfCode = (code: string | null | undefined) =>
  BRANDS_BY_CODE.get(asText(code).toLowerCase());

const detect = (number: string) => cardValidator.number(number).card?.type;

/** Nothing for a brand that is refused, or that the digits don't tell yet. */
export const brandOfNumber = (number: string) => ACCEPTED.find((brand) => brand === detect(number));

export const acceptedBrand: Check = {
  passes: (number) => !detect(number) || brandOfNumber(number) !== undefined,
  message: 'Only Visa, Mastercard, American Express, and Discover cards are accepted',
};

/** What can be wrong with a card number that is still being typed. */
export const numberChecks = [acceptedBrand, atMost(CARD_NUMBER_LENGTH, '16 digits')];

export const cvvOfBrand: Check<'cardNumber'> = {
  passes: ({ length }, { cardNumber }) =>
    length === 3 || (length === 4 && brandOfNumber(cardNumber) === 'american-express'),
  message: '3 digits, or 4 on Amex',
};

export const MONTHS = Array.from({ length: 12 }, (_, index) => `${index + 1}`.padStart(2, '0'));

export const yearsFrom = (first: number) =>
  Array.from({ length: LAST_YEAR - first + 1 }, (_, index) => `${first + index}`);

function isValidExpiry({ month, year }: Expiry) {
  // By itself the validator accepts only 19 years ahead, fewer than the list offers.
  const yearsAhead = LAST_YEAR - new Date().getFullYear();
  return cardValidator.expirationDate({ month, year }, yearsAhead).isValid;
}

/** The fields of a card's expiry date, which both sheets have. */
export const expiryFields = ({ month, year }: Partial<Expiry> = {}) => ({
  month: {
    label: 'Month',
    initial: month,
    checks: [required('Month is not allowed to be empty')],
  },
  year: {
    label: 'Year',
    initial: year,
    checks: [
      required('Year is not allowed to be empty'),
      {
        passes: (text: string, values: Expiry) =>
          values.month === '' || isValidExpiry({ month: values.month, year: text }),
        message: EXPIRY_INVALID,
      },
    ],
  },
});

/** "Expires 04/2029", or nothing if the record doesn't say. */
export function expiryOf({ expiryMonth, expiryYear }: Partial<SavedCard>) {
  const [month, year] = [Number(expiryMonth), Number(expiryYear)];
  if (!month || !year) return undefined;
  const fullYear = year < 100 ? 2000 + year : year;
  // A card is good until its month ends. Months count from 0 here.
  const hasPassed = Date.now() >= new Date(fullYear, month).getTime();
  const date = `${month}`.padStart(2, '0') + `/${fullYear}`;
  return { hasPassed, text: `${hasPassed ? 'Expired' : 'Expires'} ${date}` };
}

/** Neither the number nor the CVV is ever part of an edit. */
export const cardEditRequest = (
  { cardTypeCode, tokenId, paymentId, cardId, isDefault }: SavedCard,
  { name, month, year }: Expiry & { name: string },
): CardEditRequest => ({
  type: cardTypeCode,
  expiryMonth: month,
  expiryYear: year,
  name,
  tokenId,
  paymentId,
  cardId,
  isDefault,
});
