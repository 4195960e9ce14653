/*
 * Checks the pure rules of bidding: how a response becomes a verdict, how an amount steps up and
 * down, and what becomes of typed text. Each row of a table is a case of its own, and its values
 * fill in the test's name.
 */
import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { BidResult } from '@/foundation/records/auction';
import { amountText, problemWith, readAmount, steppedDown, steppedUp, verdictOf } from './bidRules';

/**
 * The inner "No" wins over "Outer" unless a case overrides it, as code 4 does with null.
 */
const no = (more: object) => ({
  message: 'Outer',
  data: { status: false, message: 'No', ...more },
});
/**
 * One offer is a string, so the expected 26 and 27 also prove the conversion to numbers.
 */
const bidData = { bid1: 26, bid2: '27', maxBid2: 30 };

// toMatchObject compares the listed fields alone, so a row may leave out the message. Code 2
// brings no amount and falls back to the 20 that was sent.
it.each<[string, object, object]>([
  ['accepted', { message: 'Yes', data: { status: true } }, { kind: 'accepted', message: 'Yes' }],
  ['a bare no', { data: { status: false } }, { kind: 'refused' }],
  ['code 1', no({ code: 1, amount: 26 }), { kind: 'tryAgain', message: 'No', amount: 26 }],
  ['code 2 without an amount', no({ code: '2' }), { kind: 'tryAgain', amount: 20 }],
  ['code 3', no({ code: 3, bidData }), { kind: 'increase', bids: [26, 27], lowestMaxBid: 30 }],
  ['code 5', no({ code: 5, bidData: {} }), { kind: 'increase', bids: [], lowestMaxBid: 1 }],
  ['code 3 without offers', no({ code: 3 }), { kind: 'refused', message: 'No' }],
  ['another code', no({ code: 4, message: null }), { kind: 'refused', message: 'Outer' }],
  [
    'an error code',
    { errorCode: 'E1', message: 'Blocked', data: { status: true } },
    { kind: 'refused', message: 'Blocked' },
  ],
  ['no data', { data: null }, { kind: 'failed', message: AlertMessage.BidUnconfirmed }],
])('a bid of $20 answered with %s', (_name, result, verdict) =>
  expect(verdictOf(result as BidResult, 20)).toMatchObject(verdict),
);

// 28 is above the floor of 26 and lands on 23. 2 is less than a step, so it drops to the next bid
// of 1. 99,998 can't rise without passing 99,999, so it stays.
it.each([
  [26, 26, 26, 31],
  [28, 26, 23, 33],
  [2, 1, 1, 7],
  [99_998, 26, 99_993, 99_998],
])('steps of 5 from %i with a next bid of %i lead to %i and %i', (amount, nextBid, down, up) => {
  const steps = { nextBid, increment: 5 };
  expect([steppedDown(amount, steps), steppedUp(amount, steps)]).toEqual([down, up]);
});

it.each([
  ['1a2-3', '123', 123],
  ['25.00', '25.00', 25],
  ['$1,000', '1,000', 1000],
  [' $12,250.00 ', '12,250.00', 12_250],
  ['99999', '99999', 99_999],
  ['15.50', '15.50', /whole dollars/],
  ['15,50', '15,50', /whole dollars/],
  ['100000', '100000', /highest bid is \$99,999/],
  ['1.250,00', '1.250,00', /greater than 0/],
  ['x', '', /greater than 0/],
])('keeps of a typed "%s" %s, and bids %s', (typed, text, expected) => {
  expect(amountText(typed)).toBe(text);
  const amount = readAmount(text);
  // A number must also pass problemWith; a pattern is matched against its message.
  if (typeof expected === 'number')
    expect([amount, problemWith(amount)]).toEqual([expected, undefined]);
  else expect(problemWith(amount)).toMatch(expected);
});
