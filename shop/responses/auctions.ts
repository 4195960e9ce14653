/*
 * Shapes auctions, wins and banners into the records that the client reads. The entries build on
 * each other: `auctionItem` joins the lot, its progress and its leader, `watchListEntry` adds the
 * customer's own standing, and `favouriteEntry` rearranges that result. The detail page and the
 * history rows use the same small helpers. Throughout, the first bid of an auction is taken as the
 * leading one, so the order of `bids` matters to nearly every figure here.
 */
import type {
  AuctionBannerSlot,
  AuctionItem,
  AuctionItemDetail,
  BidHistoryRow,
} from '@/foundation/records/auction';
import type { SwatchImages } from '@/foundation/records/common';
import { auctionBanners, type Banner } from '../catalogue/banners.ts';
import { isoText, studioTime } from '../core/calendar.ts';
import { lastBidOf, standingCeiling, type Auction } from '../model/auctions.ts';
import type { Customer, Shopper } from '../model/customers.ts';
import type { ShopState } from '../model/state.ts';
import { allPictures, mediaUrl, productUrl } from '../model/urls.ts';
import type { Win } from '../model/wins.ts';
import { choicesOf } from './productDetail.ts';

/**
 * Zero while there are no bids, not the start price.
 */
const currentBid = ({ bids: [leading] }: Auction) => leading?.amount ?? 0;

const pictureUrls = (shop: ShopState, { article }: Auction) =>
  allPictures(shop, article.unit).map(({ url }) => url);

function dateText(time: number) {
  const { date, clock, meridiem } = studioTime(time);
  return `${date} ${clock} ${meridiem}`;
}

function lotOf(auction: Auction) {
  const { product, unit } = auction.article;
  // Rounded down, so the saving is never overstated: a bid of 25 on a retail value of 200 saves
  // 87.5 percent and shows as 87%.
  const saved = Math.floor((1 - currentBid(auction) / unit.retailValue) * 100);
  // Without bids the current bid is 0 and the saving would come out as 100 percent, hence the
  // check on their number. A bid at or above the retail value shows no saving either.
  const hasSaving = auction.bids.length > 0 && saved > 0;
  // Missing values go out as text: 'Null' for no badge, '0' for no size and a bare '%' for no
  // saving.
  return {
    sku: unit.sku,
    name: unit.name,
    badge: product.badge ?? 'Null',
    availableSize: choicesOf(auction.article).size ?? '0',
    isLSP: auction.isLSP,
    price: {
      original: `$${unit.retailValue}`,
      sale: { savedPercentage: hasSaving ? `${saved}%` : '%' },
    },
  };
}

/**
 * The leader is named while bidding goes on, but `winner` stays null until the status is 'SOLD'.
 */
function progressOf({ bids, endsAt, startPrice, increment, status }: Auction) {
  const leader = bids[0]?.bidder;
  return {
    endDate: endsAt,
    startPrice,
    incrementAmount: increment,
    count: bids.length,
    bidCount: bids.length,
    bestBidCustomer: leader?.customerNo ?? '',
    name: leader?.name ?? '',
    winner: status === 'SOLD' ? (leader?.customerNo ?? null) : null,
    status,
  };
}

/**
 * `maxbidAmount` is the visible bid here, not the ceiling that the leader may have set.
 */
const leaderOf = (auction: Auction) => ({
  customer: auction.bids[0]?.bidder.name ?? null,
  customerNo: auction.bids[0]?.bidder.customerNo ?? null,
  maxbidAmount: currentBid(auction),
});

export const auctionItem = (shop: ShopState, auction: Auction): AuctionItem<string[]> => ({
  productId: auction.id,
  ...lotOf(auction),
  images: pictureUrls(shop, auction),
  auction: { ...progressOf(auction), currentBid: currentBid(auction) },
  maxBid: leaderOf(auction),
});

/** A row with the customer's own standing. Another bidder's ceiling is never given away. */
export function watchListEntry(shop: ShopState, auction: Auction, { customerNo }: Customer) {
  const item = auctionItem(shop, auction);
  const ownBid = lastBidOf(auction, customerNo);
  const leads = item.auction.bestBidCustomer === customerNo;
  const ceiling = standingCeiling(auction);
  // `maxbid` tells that some ceiling stands, whoever set it; the amount goes to the leader alone.
  // With a ceiling of 50, the leader reads 50 and a customer who was outbid reads 0.
  const standing = {
    outBid: ownBid !== undefined && !leads,
    yourBid: ownBid?.amount,
    maxbid: ceiling > 0,
    maxbidAmount: leads ? ceiling : 0,
  };
  // `standing` is spread last, to add to the progress fields. `satisfies` checks the shape yet
  // keeps the inferred type, from which `favouriteEntry` takes `maxbidAmount`.
  return { ...item, auction: { ...item.auction, ...standing } } satisfies AuctionItem<string[]>;
}

export function favouriteEntry(
  shop: ShopState,
  auction: Auction,
  customer: Customer,
): AuctionItem<SwatchImages> {
  const entry = watchListEntry(shop, auction, customer);
  // Here the amount moves from the progress to `maxBid`. The customer's number accompanies it only
  // if they lead with a ceiling, while the name beside it remains that of the leader.
  const { maxbidAmount, ...progress } = entry.auction;
  return {
    ...entry,
    images: { swatch: allPictures(shop, auction.article.unit) },
    auction: progress,
    maxBid: {
      customer: entry.maxBid.customer,
      customerNo: maxbidAmount > 0 ? customer.customerNo : null,
      maxbidAmount,
    },
  };
}

export function auctionDetail(
  shop: ShopState,
  auction: Auction,
  shopper: Shopper,
): AuctionItemDetail {
  const { product, unit } = auction.article;
  const lot = lotOf(auction);
  const best = `$${currentBid(auction)}`;
  // A piece bought with Buy Now is passed over, since it says nothing about who won the bidding. A
  // guest matches no win, as wins belong to customers.
  const win = shop.wins.find(
    (each) => each.auction === auction && each.customer === shopper && !each.isBuyNow,
  );
  // A paid win has no deadline left, so the page stops asking for the payment.
  const payBy = win && win.status !== 'Order Created' ? isoText(win.payBy) : null;
  // `price` has to come after the spread of `lot`, whose own price lacks the current bid and would
  // otherwise replace this one.
  return {
    auctionCode: auction.id,
    ...lot,
    link: productUrl(shop, product),
    quantity: 1,
    images: { swatch: allPictures(shop, unit) },
    isVideo: product.video !== undefined,
    video: product.video ? mediaUrl(shop, product.video) : '',
    price: { ...lot.price, current: best },
    buyitnowprice: auction.buyNowPrice,
    unscheduledCount: auction.sparePieces,
    description: unit.description,
    features: unit.features,
    bidHistory: auction.bids.map(({ bidder, amount, time }) => ({
      name: bidder.name,
      amount: `$${amount}`,
      date: dateText(time),
    })),
    auction: { ...progressOf(auction), autoBid: best, expirationTime: payBy },
    maxBid: leaderOf(auction),
  };
}

/**
 * The price is passed in because the rows differ in it: a won row shows what the win costs, a lost
 * one the customer's own last bid.
 */
const historyRow = (shop: ShopState, auction: Auction, price: number) => ({
  image: pictureUrls(shop, auction),
  sku: auction.article.unit.sku,
  name: auction.article.unit.name,
  auctionCode: auction.id,
  endDate: dateText(auction.endsAt),
  timezone: studioTime(auction.endsAt).timeZone,
  bidPrice: `$${price}`,
});

/**
 * The deadline is sent only while payment is due; in other rows the field is absent.
 */
export const wonRow = (shop: ShopState, win: Win): BidHistoryRow => ({
  ...historyRow(shop, win.auction, win.price),
  bidStatus: 'Won',
  orderStatus: win.status,
  isBuyNow: win.isBuyNow ?? false,
  ...(win.status === 'PAY' && { expirationTime: isoText(win.payBy) }),
});

export const lostRow = (shop: ShopState, auction: Auction, customer: Customer): BidHistoryRow => ({
  ...historyRow(shop, auction, lastBidOf(auction, customer.customerNo)?.amount ?? 0),
  bidStatus: 'Lost',
  orderStatus: '',
});

/**
 * The list slot carries a single banner, the grid slot an array of them. Only a banner that leads
 * to auctions has a link, namely its filter. The last two slots carry the pictures for Auto Pay
 * switched on and off.
 */
export function auctionBannerSlots(shop: ShopState): AuctionBannerSlot[] {
  const { list, grid, autoPayOn, autoPayOff } = auctionBanners;
  const linkOf = ({ title, picture, target }: Banner) => ({
    image: mediaUrl(shop, picture),
    link: target.to === 'auctions' ? target.filter : '',
    title,
  });
  const stateOf = ({ aspectRatio, picture }: typeof autoPayOn) => ({
    aspectRatio,
    data: { image: mediaUrl(shop, picture) },
  });
  return [
    { type: 'list', aspectRatio: list.aspectRatio, data: linkOf(list.banner) },
    { type: 'grid', aspectRatio: grid.aspectRatio, data: grid.banners.map(linkOf) },
    { type: 'enable', ...stateOf(autoPayOn) },
    { type: 'disable', ...stateOf(autoPayOff) },
  ];
}
