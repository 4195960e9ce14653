import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showAmount, toDollars } from '@/foundation/money';
import type { BidOutcome, BidRequest, MaxBidRequest } from '@/foundation/records/auction';
import type { ApiResponse } from '@/foundation/records/common';
import type { Problem } from '@/foundation/resultEnvelope';
import type { Standing } from '../live/standing';
import type { Viewer } from './useViewer';

const HIGHEST_AMOUNT = 99_999;

/** What a bid is placed on. */
export interface Lot {
  auctionId: string;
  sku: string;
  name: string;
  /** Not shipped to Canada. */
  isLSP: boolean;
}

export type BidMethod = 'bid' | 'maxBid';

export interface Offer {
  amount: number;
  /** What the shopper has entered, read or heard. Nothing if a rival has passed what they have entered. */
  known?: number;
  /** They have pressed again and again, and entered nothing meanwhile. */
  isTappedOn: boolean;
}

export interface Bid extends Offer {
  lot: Lot;
  standing: Standing;
  method: BidMethod;
}

export const bidRequest = ({ lot, amount }: Bid, viewer: Viewer): BidRequest => ({
  customerName: viewer.firstName,
  bidPrice: amount,
  stockcode: lot.sku,
  auctionCode: lot.auctionId,
  customer: viewer.customerNo,
});

export const maxBidRequest = ({ lot, amount }: Bid, viewer: Viewer): MaxBidRequest => ({
  customerName: viewer.firstName,
  maxBid: true,
  stockcode: lot.sku,
  maxBidAmount: amount,
  auctionCode: lot.auctionId,
  customer: viewer.customerNo,
});

export interface TryAgain {
  kind: 'tryAgain';
  message: string;
  amount: number;
}

export interface IncreaseBid {
  kind: 'increase';
  message: string;
  currentBid?: number;
  /** The amounts offered as one-tap bids. */
  bids: number[];
  lowestMaxBid: number;
}

/** What to show for a bid. A `failed` one may have been placed all the same. */
export type BidVerdict =
  { kind: 'accepted' | 'refused' | 'failed'; message: string } | TryAgain | IncreaseBid;

const failedBid = (serverMessage?: string | null): BidVerdict => ({
  kind: 'failed',
  message: serverMessage || AlertMessage.BidUnconfirmed,
});

/** For a request that brought no result. Only a refusal proves that no bid was placed. */
export const verdictWithout = (problem?: Problem): BidVerdict =>
  problem?.kind === 'refused'
    ? { kind: 'refused', message: problem.message }
    : failedBid(problem?.reason);

export function verdictOf(result: ApiResponse<BidOutcome>, sentAmount: number): BidVerdict {
  const outcome: Partial<BidOutcome> = result.data ?? {};
  if (outcome.status === true && !result.errorCode) {
    const message = result.message || outcome.message || 'Your bid has been placed.';
    return { kind: 'accepted', message };
  }

  const serverMessage = outcome.message || result.message;
  const message = serverMessage || AlertMessage.ServiceOff;
  const code = Number(outcome.code);
  if (code === 1 || code === 2) {
    return { kind: 'tryAgain', message, amount: toDollars(outcome.amount) || sentAmount };
  }
  if ((code === 3 || code === 5) && outcome.bidData) {
    const { bid1, bid2, maxBid2 } = outcome.bidData;
    return {
      kind: 'increase',
      message,
      currentBid: toDollars(outcome.currentBid) || undefined,
      bids: [bid1, bid2].map(toDollars).filter((amount) => amount > 0),
      lowestMaxBid: toDollars(maxBid2) || 1,
    };
  }
  // A 200 that says neither yes nor no leaves the bid as much in doubt as no response does.
  return outcome.status === false || result.errorCode
    ? { kind: 'refused', message }
    : failedBid(serverMessage);
}

/** Raises the offered amounts after rivals have bid more. */
export function renewedOffer(offer: IncreaseBid, { currentBid, nextBid }: Standing): IncreaseBid {
  const rise = Math.max(0, nextBid - (offer.bids[0] ?? nextBid));
  return {
    ...offer,
    currentBid: Math.max(currentBid, offer.currentBid ?? 0) || undefined,
    bids: offer.bids.map((amount) => amount + rise),
    lowestMaxBid: offer.lowestMaxBid + rise,
  };
}

export type Steps = Pick<Standing, 'nextBid' | 'increment'>;

/** Whoever answers a rival expects a rise by a few steps. */
export const expectedRise = ({ increment }: Pick<Steps, 'increment'>) => 5 * increment;

/** What is left of a typed amount. A point stays, or "15.50" would become $1,550. */
export const amountText = (text: string) => text.replace(/[^\d.,]/g, '');

/** In some countries, a comma stands before the cents. */
export const readAmount = (text: string) =>
  Number(text.replace(/,(?=\d{0,2}$)/, '.').replaceAll(',', '')) || 0;

/** Why an entered amount can't be bid. */
export function problemWith(amount: number) {
  if (amount === 0) return 'Please enter amount greater than 0';
  if (!Number.isInteger(amount)) return 'Bids are in whole dollars.';
  if (amount > HIGHEST_AMOUNT) return `The highest bid is ${showAmount(HIGHEST_AMOUNT)}.`;
  return undefined;
}

export const steppedUp = (amount: number, { increment }: Steps) =>
  amount + increment > HIGHEST_AMOUNT ? amount : amount + increment;

/** The floor is tested before the step, so an odd amount can land below the next bid. */
export function steppedDown(amount: number, { nextBid, increment }: Steps) {
  if (amount <= nextBid) return amount;
  return amount > increment ? amount - increment : nextBid;
}
