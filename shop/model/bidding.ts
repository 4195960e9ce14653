/*
 * Decides what an offer does to an auction. `placeBid` first looks for a reason to refuse, then
 * lets `contest` work out the resulting bids without changing anything, and finally stores and
 * announces them one by one. Who leads afterwards determines the outcome that the bidder gets.
 * `buyNow` shares the check for ended and restricted auctions but leaves the bids alone.
 */
import type { BidOutcome } from '@/foundation/records/auction';
import { refuse } from '../core/refusal.ts';
import {
  announceAuction,
  isRunning,
  nextBid,
  standingCeiling,
  type Auction,
  type Bid,
  type Bidder,
} from './auctions.ts';
import { displayName, type Customer } from './customers.ts';
import type { ShopState } from './state.ts';
import { recordWin } from './wins.ts';

const TOO_LOW = 1;
const OVERTAKEN = 3;

/** The other customers, who exist only as bidders. */
const RIVALS = ['Dana K.', 'Marcus T.', 'Priya S.', 'Walter H.', 'June L.', 'Elena V.'].map(
  (name, index): Bidder => ({ customerNo: `${6200001 + index}`, name }),
);

export interface Offer {
  bidder: Bidder;
  amount: number;
  /** The shop then bids for the bidder, as little as it takes, up to `amount`. */
  isMaximum?: boolean;
}

export const bidderOf = (customer: Customer): Bidder => ({
  customerNo: customer.customerNo,
  name: displayName(customer),
  isCanadaResident: customer.isCanadaResident,
});

/**
 * Compares customer numbers because `bidderOf` builds a new object at each call; without bids
 * nobody leads.
 */
const leads = ({ bids: [leading] }: Auction, bidder: Bidder) =>
  leading?.bidder.customerNo === bidder.customerNo;

/** Somebody who does not lead this auction. */
export const anyRival = (shop: ShopState, auction: Auction) =>
  shop.chance.pick(RIVALS.filter((rival) => !leads(auction, rival)) as [Bidder, ...Bidder[]]);

function barrier(auction: Auction, bidder: Bidder) {
  if (!isRunning(auction)) return 'This auction has ended.';
  if (auction.isLSP && bidder.isCanadaResident) return 'This item cannot be shipped to Canada.';
  return undefined;
}

/**
 * The order decides which message is given: a closed or restricted auction comes before a low
 * amount. A leader may pass only with a maximum, and that too must reach the next bid.
 */
function refusalOf(auction: Auction, { bidder, amount, isMaximum }: Offer) {
  const least = nextBid(auction);
  const barred = barrier(auction, bidder);
  if (barred) return { message: barred };
  if (!Number.isInteger(amount) || amount < least) {
    return { code: TOO_LOW, message: `Please bid $${least} or more.`, amount: least };
  }
  if (leads(auction, bidder) && !isMaximum) {
    return { message: 'You are already the highest bidder.' };
  }
  return undefined;
}

/** The bids that an offer sets off, oldest first. On a tie the earlier maximum bid wins. */
function contest(auction: Auction, { bidder, amount, isMaximum }: Offer): Omit<Bid, 'time'>[] {
  if (leads(auction, bidder)) return [];
  const [leading] = auction.bids;
  const ceiling = standingCeiling(auction);
  // The standing maximum answers one increment higher, but not above itself: 10 against 5 gives 6,
  // while 10 against 10 gives 10. The leader's answer comes last and therefore leads, even on a
  // tie.
  if (leading && ceiling >= amount) {
    const answer = Math.min(ceiling, amount + auction.increment);
    return [
      { bidder, amount },
      { bidder: leading.bidder, amount: answer },
    ];
  }
  // A beaten maximum is first bid out in full, unless the price has already reached it.
  const lastStand =
    leading && ceiling > leading.amount ? [{ bidder: leading.bidder, amount: ceiling }] : [];
  // With a price of 1, a beaten maximum of 10 and an increment of 1, a new maximum of 15 pays 11.
  // With an increment of 2 a maximum of 11 also pays 11, because it is capped at its own amount.
  const enough = Math.max(nextBid(auction), lastStand.length ? ceiling + auction.increment : 0);
  return [...lastStand, { bidder, amount: isMaximum ? Math.min(amount, enough) : amount }];
}

/**
 * At a price of 6 with an increment of 1 the proposals are 7, 8 and, for a maximum, 9.
 */
function overtaken(auction: Auction): BidOutcome {
  const { increment, bids } = auction;
  const least = nextBid(auction);
  return {
    status: false,
    code: OVERTAKEN,
    message: "You have been outbid by another customer's maximum bid.",
    currentBid: bids[0]?.amount,
    bidData: { bid1: least, bid2: least + increment, maxBid2: least + 2 * increment },
  };
}

export function placeBid(shop: ShopState, auction: Auction, offer: Offer): BidOutcome {
  const refusal = refusalOf(auction, offer);
  if (refusal) return { status: false, ...refusal };

  const bids = contest(auction, offer);
  // Stored after the refusals, so a refused offer keeps the old maximum, and before the
  // announcements, which report the leader's maximum.
  if (offer.isMaximum) auction.ceilings.set(offer.bidder.customerNo, offer.amount);
  for (const bid of bids) {
    // Put in front one at a time and announced at once, so listeners hear the steps in order and
    // the last bid ends up leading.
    auction.bids.unshift({ ...bid, time: shop.clock.now() });
    announceAuction(shop, auction);
  }
  // A raised maximum adds no bid, but the bidder's screens show it.
  if (bids.length === 0) announceAuction(shop, auction);

  if (!leads(auction, offer.bidder)) return overtaken(auction);
  return {
    status: true,
    message: 'You are the highest bidder!',
    currentBid: auction.bids[0]?.amount,
  };
}

/** Takes one of the spare pieces; the bidding goes on. */
export function buyNow(shop: ShopState, auction: Auction, customer: Customer) {
  const barred = barrier(auction, bidderOf(customer));
  if (barred) refuse(barred);
  if (auction.sparePieces === 0) refuse('This item can no longer be bought at once.');
  // Reached only when both checks have passed, as `refuse` throws; the count therefore cannot fall
  // below 0.
  auction.sparePieces -= 1;
  recordWin(shop, { customer, auction, price: auction.buyNowPrice, isBuyNow: true });
}
