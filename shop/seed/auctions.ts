/*
 * Fills the shop with auctions by opening each one and replaying a list of moves at chosen moments
 * of the shop clock, so that bids and purchases pass through the model's own functions.
 * seedAuctions plays the named stories first, then tops up the list with auctions that only rivals
 * bid on. After that the clock catches up, and one win is paid. Ids follow the order of the
 * stories, so inserting a story in the middle shifts the ids after it.
 */
import { productNamed } from '../catalogue/products.ts';
import { DAY, HOUR, MINUTE } from '../core/clock.ts';
import { nextBid, openAuction, type Auction, type AuctionTerms } from '../model/auctions.ts';
import { anyRival, bidderOf, buyNow, placeBid } from '../model/bidding.ts';
import type { Customer } from '../model/customers.ts';
import { sellable, wholeProduct } from '../model/inventory.ts';
import { nextLot, RUNNING_AUCTIONS } from '../model/liveliness.ts';
import type { ShopState } from '../model/state.ts';
import { payWin } from '../model/wins.ts';

/**
 * makeMove reads these names piece by piece: the start "rival" picks the bidder and the ending
 * "Maximum" the kind of bid. A new move has to fit that pattern.
 */
type Move = 'rival' | 'rivalMaximum' | 'customer' | 'customerMaximum' | 'buyNow';

/**
 * The optional terms go to openAuction through the rest spread in seedAuctions.
 */
interface Story extends Partial<Pick<AuctionTerms, 'sparePieces' | 'isLSP'>> {
  design: string;
  /** From the opening of the shop; negative for the past. */
  endsIn: number;
  moves: Move[];
}

const MAXIMUM_BID = 40;

/**
 * The customer bids last, without a maximum in play. Several stories share this array, so it must
 * not be changed in place.
 */
const won: Move[] = ['rival', 'customer', 'rival', 'customer'];
const lost: Move[] = ['rival', 'customer', 'rival'];

/** "The customer" is the account `complete`. */
const STORIES = {
  endingSoon: { design: 'Isolde', endsIn: 5 * MINUTE, moves: ['rival', 'rival', 'rival'] },
  withoutBids: { design: 'Promenade', endsIn: 2 * HOUR, moves: [] },
  ledByCustomer: { design: 'Full Moon', endsIn: 3 * HOUR, moves: won },
  withCustomerMaximum: { design: 'Ember', endsIn: 5 * HOUR, moves: ['rival', 'customerMaximum'] },
  ledByRival: { design: 'Nightfall', endsIn: 4 * HOUR, moves: lost },
  withRivalMaximum: { design: 'Colette', endsIn: 6 * HOUR, moves: ['rival', 'rivalMaximum'] },
  withBuyNow: { design: 'Duchess', endsIn: 2 * DAY, moves: ['rival'], sparePieces: 3 },
  notToCanada: { design: 'Heartfire', endsIn: 3 * DAY, moves: ['rival'], isLSP: true },
  wonUnpaid: { design: 'Tango', endsIn: -2 * HOUR, moves: won },
  alsoWonUnpaid: { design: 'Jardin', endsIn: -DAY, moves: won },
  boughtNow: { design: 'Pixie', endsIn: -HOUR, moves: ['buyNow', 'rival'], sparePieces: 1 },
  wonAndPaid: { design: 'Cirrus', endsIn: -2 * DAY, moves: won },
  wonAndExpired: { design: 'Twilight', endsIn: -6 * DAY, moves: won },
  lost: { design: 'Arcadia', endsIn: -5 * HOUR, moves: lost },
  failed: { design: 'Kaleidoscope', endsIn: -30 * MINUTE, moves: [] },
} satisfies Record<string, Story>;

/**
 * `satisfies` checks the stories without widening their keys, so this stays a union of the exact
 * names.
 */
export type AuctionName = keyof typeof STORIES;

/** The id of each seeded auction that has a story. */
export const AUCTIONS = Object.fromEntries(
  Object.keys(STORIES).map((name, index) => [name, `${9100001 + index}`]),
) as Record<AuctionName, string>;

/**
 * nextBid is read when the move is played, so each ordinary bid builds on those before it.
 */
function makeMove(shop: ShopState, auction: Auction, customer: Customer, move: Move) {
  if (move === 'buyNow') return buyNow(shop, auction, customer);
  const isMaximum = move.endsWith('Maximum');
  const bidder = move.startsWith('rival') ? anyRival(shop, auction) : bidderOf(customer);
  placeBid(shop, auction, {
    bidder,
    amount: isMaximum ? MAXIMUM_BID : nextBid(auction),
    isMaximum,
  });
}

function play(shop: ShopState, auction: Auction, customer: Customer, moves: Move[]) {
  // For an auction still running, the moves count back from the opening instead of the close, so
  // none lies in the future.
  const end = Math.min(auction.endsAt, shop.openedAt);
  moves.forEach((move, index) => {
    // Moves are seven minutes apart and the last comes seven minutes before the end: four moves
    // fall 28, 21, 14 and 7 minutes before it.
    const time = end - (moves.length - index) * 7 * MINUTE;
    shop.clock.asOf(time, () => makeMove(shop, auction, customer, move));
  });
}

/** Those further down the list end ever later: the first within minutes, the last in days. */
function fillList(shop: ShopState, customer: Customer, count: number) {
  for (let place = 1; place <= count; place++) {
    const article = nextLot(shop);
    if (!article) return;
    // Place 1 ends after 8 minutes, place 2 after 11 and place 10 after 107.
    const endsAt = shop.openedAt + (7 + place * place) * MINUTE;
    const auction = openAuction(shop, { article, endsAt, sparePieces: place % 5 === 0 ? 2 : 0 });
    play(shop, auction, customer, Array<Move>(shop.chance.between(0, 9)).fill('rival'));
  }
}

export function seedAuctions(shop: ShopState, customer: Customer) {
  const stories = Object.entries<Story>(STORIES);
  for (const [name, { design, endsIn, moves, ...terms }] of stories) {
    const article = sellable(shop, wholeProduct(productNamed(design)));
    const id = AUCTIONS[name as AuctionName];
    const auction = openAuction(shop, { ...terms, id, article, endsAt: shop.openedAt + endsIn });
    play(shop, auction, customer, moves);
  }
  // Stories with a positive endsIn, eight at present, count towards RUNNING_AUCTIONS; fillList
  // opens only the remainder.
  const running = stories.filter(([, { endsIn }]) => endsIn > 0).length;
  fillList(shop, customer, RUNNING_AUCTIONS - running);
  shop.clock.catchUp();

  const paid = shop.wins.find(({ auction }) => auction.id === AUCTIONS.wonAndPaid);
  // The payment is dated an hour after the close, so 47 hours before the opening for an auction
  // that ended two days before it.
  if (paid) shop.clock.asOf(paid.auction.endsAt + HOUR, () => payWin(shop, paid));
  customer.favouriteAuctionIds = [
    AUCTIONS.endingSoon,
    AUCTIONS.ledByCustomer,
    AUCTIONS.withCustomerMaximum,
    AUCTIONS.ledByRival,
    AUCTIONS.withBuyNow,
  ];
}
