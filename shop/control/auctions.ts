import { SECOND } from '../core/clock.ts';
import { refuse } from '../core/refusal.ts';
import {
  auctionFor,
  endAuction,
  nextBid,
  openAuction,
  type Auction,
  type AuctionTerms,
} from '../model/auctions.ts';
import { anyRival, bidderOf, buyNow, placeBid } from '../model/bidding.ts';
import { setSwitch } from '../model/customers.ts';
import { articleFor, sellable } from '../model/inventory.ts';
import type { ShopState } from '../model/state.ts';
import { expireWin } from '../model/wins.ts';
import { auctionCart } from '../responses/carts.ts';
import { namedCustomer, type ForCustomer } from './sessions.ts';

interface OfAuction {
  /** An id; `AUCTIONS` has those of the seeded ones. */
  auction: string;
}

interface BidCommand extends OfAuction, Partial<ForCustomer> {
  /** Without it, the least that is accepted. */
  amount?: number;
  isMaximum?: boolean;
}

type NewAuction = { sku: string; seconds: number } & Partial<
  Pick<AuctionTerms, 'startPrice' | 'increment' | 'sparePieces' | 'buyNowPrice' | 'isLSP'>
>;

const auctionSummary = (auction: Auction) => ({
  id: auction.id,
  sku: auction.article.unit.sku,
  name: auction.article.unit.name,
  status: auction.status,
  endsAt: auction.endsAt,
  currentBid: auction.bids[0]?.amount ?? 0,
  leader: auction.bids[0]?.bidder.name ?? null,
  bidCount: auction.bids.length,
  nextBid: nextBid(auction),
});

export function auctionCommands(shop: ShopState) {
  return {
    auctions: () => shop.auctions.map(auctionSummary),

    auction: ({ auction }: OfAuction) => auctionSummary(auctionFor(shop, auction)),

    openAuction({ sku, seconds, ...terms }: NewAuction) {
      const article = sellable(shop, articleFor(sku));
      const endsAt = shop.clock.now() + seconds * SECOND;
      return auctionSummary(openAuction(shop, { ...terms, article, endsAt }));
    },

    /** Without a customer, somebody else bids. */
    bid({ auction: id, customer, amount, isMaximum }: BidCommand) {
      const auction = auctionFor(shop, id);
      const bidder = customer ? bidderOf(namedCustomer(shop, customer)) : anyRival(shop, auction);
      return placeBid(shop, auction, { bidder, amount: amount ?? nextBid(auction), isMaximum });
    },

    buyNow: ({ auction, customer }: OfAuction & ForCustomer) =>
      buyNow(shop, auctionFor(shop, auction), namedCustomer(shop, customer)),

    /** Whoever leads wins; without bids it fails. */
    endAuction: ({ auction }: OfAuction) => endAuction(shop, auctionFor(shop, auction)),

    passPayDeadline({ auction: id }: OfAuction) {
      const wins = shop.wins.filter(({ auction }) => auction.id === id);
      if (wins.length === 0) refuse('No customer has won this auction.');
      for (const win of wins) expireWin(shop, win);
    },

    setAutoPay({ customer, on }: ForCustomer & { on: boolean }) {
      setSwitch(namedCustomer(shop, customer), 'wantsAutoPay', on);
    },

    /** Newest first. */
    wins({ customer: name }: ForCustomer) {
      const winner = namedCustomer(shop, name);
      return shop.wins
        .filter(({ customer }) => customer === winner)
        .map(({ auction, customer, ...win }) => ({ auction: auction.id, ...win }));
    },

    auctionCart: ({ customer }: ForCustomer) => auctionCart(shop, namedCustomer(shop, customer)),
  };
}
