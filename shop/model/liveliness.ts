/*
 * Plays the other customers and the staff of a shop: rivals bid, auctions are renewed, the TV show
 * moves on and orders are shipped. `setLively` hangs these habits on the shop's clock, and each
 * run reads and changes the shared `ShopState`. Choices are drawn from `shop.chance`, which is how
 * a seed can repeat them; an added or reordered draw changes what follows for the same seed.
 */
import { HOUR, MINUTE, SECOND } from '../core/clock.ts';
import { cents, percentOf } from '../core/money.ts';
import { isRunning, lastBidOf, nextBid, openAuction, type Auction } from './auctions.ts';
import { anyRival, placeBid } from './bidding.ts';
import { stockOf, unitsOf, wholeProduct } from './inventory.ts';
import { advanceOrder, nextStatus } from './orders.ts';
import type { ShopState } from './state.ts';
import { takeStock } from './stock.ts';
import { changeOffer, presentNextItem, programme, tvPrice, type OnAir } from './television.ts';

/**
 * A target that is approached slowly: each run of `renewAuctions` opens one auction at most.
 */
export const RUNNING_AUCTIONS = 72;

const TIME_ON_AIR = 3 * MINUTE;
const LOWEST_TV_PERCENT = 65;
const RIVALS_LIMIT_PERCENT = 60;
const CLOSING_AUCTIONS = 12;

const anyOf = <Item>({ chance }: ShopState, items: Item[]) =>
  items[chance.between(0, items.length - 1)];

const isBargain = (auction: Auction) =>
  nextBid(auction) * 100 <= auction.article.unit.price * RIVALS_LIMIT_PERCENT;

/** Most bids go to the auctions that end first. */
function rivalBids(shop: ShopState) {
  // The slice below relies on this order. `filter` has already made a new array, so sorting leaves
  // `shop.auctions` as it was.
  const bargains = shop.auctions
    .filter((auction) => isRunning(auction) && isBargain(auction))
    .sort((one, other) => one.endsAt - other.endsAt);
  const auction = anyOf(
    shop,
    shop.chance.oneIn(4) ? bargains : bargains.slice(0, CLOSING_AUCTIONS),
  );
  if (!auction) return;
  placeBid(shop, auction, { bidder: anyRival(shop, auction), amount: nextBid(auction) });
}

/** A product that is in no running auction, in one of its variants. */
export function nextLot(shop: ShopState) {
  // Compares products, not variants, so two sizes of one ring are not picked for auctions that run
  // at the same time.
  const taken = new Set(shop.auctions.filter(isRunning).map(({ article }) => article.product));
  const free = programme.filter((product) => !taken.has(product));
  const product = anyOf(shop, free);
  const unit = product && anyOf(shop, unitsOf(wholeProduct(product)));
  return product && unit && { product, unit };
}

function renewAuctions(shop: ShopState) {
  const now = shop.clock.now();
  const concernsCustomer = (auction: Auction) =>
    shop.wins.some((win) => win.auction === auction) ||
    shop.customers.some(
      ({ customerNo, favouriteAuctionIds }) =>
        favouriteAuctionIds.includes(auction.id) || lastBidOf(auction, customerNo),
    );
  // An ended auction stays for an hour, and longer if a customer won it, bid on it or has it as a
  // favourite.
  shop.auctions = shop.auctions.filter(
    (each) => each.endsAt > now - HOUR || concernsCustomer(each),
  );

  const article = shop.auctions.filter(isRunning).length < RUNNING_AUCTIONS && nextLot(shop);
  if (article) openAuction(shop, { article, endsAt: now + shop.chance.between(4, 45) * MINUTE });
}

function lowerPrice(shop: ShopState, { product, price }: OnAir) {
  const lowest = tvPrice(percentOf(cents(product.price), LOWEST_TV_PERCENT));
  // Takes off 3 percent or one dollar, whichever leaves the lower price, so each cut is at least a
  // dollar. A cut that would pass the floor is dropped, not shortened to meet it.
  const lower = Math.min(price - cents(1), tvPrice(percentOf(price, 97)));
  if (lower >= lowest) changeOffer(shop, { price: lower });
}

function viewerBuys(shop: ShopState, { product }: OnAir) {
  const unit = anyOf(shop, unitsOf(wholeProduct(product)));
  if (unit) takeStock(shop, { product, unit }, shop.chance.between(1, 2));
}

/** The warehouse fills up again behind a show, or a shop left running would empty. */
function restock(shop: ShopState, { product }: OnAir) {
  // Without an entry of its own, `stockOf` falls back to the stock in the catalogue.
  for (const { sku } of unitsOf(wholeProduct(product))) shop.stock.delete(sku);
}

function runShow(shop: ShopState) {
  const item = shop.tv.onAir;
  if (!item) return;
  const isSoldOut = stockOf(shop, wholeProduct(item.product)) === 0;
  if (isSoldOut || shop.clock.now() - item.since >= TIME_ON_AIR) {
    // A sold-out item is left sold out and makes way at once; only one that used up its time is
    // restocked.
    if (!isSoldOut) restock(shop, item);
    presentNextItem(shop);
  } else if (shop.chance.oneIn(2)) lowerPrice(shop, item);
  else viewerBuys(shop, item);
}

/** The seeded orders stay as they are, so that there is always one of each kind to look at. */
function shipOrders(shop: ShopState) {
  const settled = shop.clock.now() - MINUTE;
  // `nextStatus` must filter first, because `advanceOrder` refuses an order that is delivered or
  // cancelled.
  shop.orders
    .filter((order) => order.placedAt >= shop.openedAt && order.placedAt < settled)
    .filter(nextStatus)
    .forEach((order) => advanceOrder(shop, order));
}

const HABITS: [interval: number, habit: (shop: ShopState) => void][] = [
  [2 * SECOND, rivalBids],
  [30 * SECOND, renewAuctions],
  [6 * SECOND, runShow],
  [2 * MINUTE, shipOrders],
];

/** A lively shop has other customers in it. In a calm one only deadlines pass. */
export function setLively(shop: ShopState, on: boolean) {
  // Stops the earlier timers first; otherwise switching on twice would run each habit twice.
  shop.calmDown?.();
  const stops = on ? HABITS.map(([time, habit]) => shop.clock.every(time, () => habit(shop))) : [];
  shop.calmDown = () => stops.forEach((stop) => stop());
}
