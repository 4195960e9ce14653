/*
 * Registers the auction endpoints: lists, details and banners for any shopper, and bids, Buy Now,
 * watchlist, favourites, history and counts for customers. The list routes pick auctions or wins
 * out of the shared shop state, cut them to one page, and in most cases only then build the
 * response rows. Both bid routes end in one helper and differ only in the offer they hand it. Bids
 * and purchases check that the posted item belongs to the posted auction before the model is asked
 * to change anything.
 */
import type {
  AuctionCountsData,
  AuctionDetailData,
  AuctionListData,
  BidHistoryData,
  BidOutcome,
  BidRequest,
  BuyItNowRequest,
  FavouritesData,
  MaxBidRequest,
  WatchlistData,
} from '@/foundation/records/auction';
import { pageOf } from '../core/paging.ts';
import { refuse } from '../core/refusal.ts';
import { fieldsOf, queryNumber } from '../http/fields.ts';
import type { RouteResponse, Call, Routes } from '../http/router.ts';
import {
  favouriteAuctions,
  lostAuctions,
  selectAuctions,
  watchedAuctions,
} from '../model/auctionLists.ts';
import { auctionFor, isRunning } from '../model/auctions.ts';
import { bidderOf, buyNow, placeBid, type Offer } from '../model/bidding.ts';
import { canOrderAtOnce, isCustomer } from '../model/customers.ts';
import { unpaidWins } from '../model/wins.ts';
import {
  auctionBannerSlots,
  auctionDetail,
  auctionItem,
  favouriteEntry,
  lostRow,
  watchListEntry,
  wonRow,
} from '../responses/auctions.ts';

/**
 * Pages count from 0, and each route brings the page size that applies when the query names none.
 */
const pageFor = <Item>(items: Item[], { page, pageSize }: Call['query'], usualSize: number) =>
  pageOf(items, queryNumber(page, 0), queryNumber(pageSize, usualSize, 1));

export const auctionRoutes: Routes = (shop, on) => {
  // Requires both codes to agree, so that a request mixing the code of one auction with the item
  // of another is refused instead of acting on the auction alone.
  function lotNamed(auctionCode: string, stockCode: string) {
    const auction = auctionFor(shop, auctionCode);
    if (auction.article.unit.sku !== stockCode) refuse('This item is not in this auction.');
    return auction;
  }

  /** A refused bid is a 200 too. The bidder is the token's customer, whatever the body says. */
  function bid(body: unknown, offer: Offer): RouteResponse<BidOutcome> {
    const fields = fieldsOf<BidRequest>(body);
    // The lot is looked up while the arguments are evaluated, so a mismatched item is refused
    // before placeBid runs. Bid requests spell this field "stockcode", while Buy Now spells it
    // "stockCode".
    const data = placeBid(shop, lotNamed(fields.id('auctionCode'), fields.id('stockcode')), offer);
    return { data, message: data.message };
  }

  on.shopper('GET /api/v1/auction/list', ({ query }): RouteResponse<AuctionListData> => {
    const { auctions, groups, sorts } = selectAuctions(
      shop,
      shop.auctions.filter(isRunning),
      query,
    );
    const { items, totalPages } = pageFor(auctions, query, 60);
    const products = items.map((auction) => auctionItem(shop, auction));
    // The total counts the selected auctions before paging, so it stays the same from page to
    // page.
    return {
      data: { products, sort: sorts, filter: [groups], totalProduct: auctions.length, totalPages },
    };
  });

  on.shopper('GET /api/v1/auction/banner', () => ({ data: auctionBannerSlots(shop) }));

  // Guests may open an auction too. Residence is read only once isCustomer has narrowed the
  // shopper, and is false for a guest.
  on.shopper(
    'GET /api/v1/auction/detail/:id',
    ({ params, shopper }): RouteResponse<AuctionDetailData> => ({
      data: {
        isCanadianResident: isCustomer(shopper) && shopper.isCanadaResident,
        data: auctionDetail(shop, auctionFor(shop, params.id ?? ''), shopper),
      },
    }),
  );

  on.customer('POST /api/v1/bid', ({ body, customer }) => {
    // The raw value goes through Number, so a price sent as text, such as "12.50", makes the same
    // bid as the number 12.5.
    const amount = Number(fieldsOf<BidRequest>(body).raw('bidPrice'));
    return bid(body, { bidder: bidderOf(customer), amount });
  });

  on.customer('POST /api/v1/bid/maxBid', ({ body, customer }) => {
    const amount = fieldsOf<MaxBidRequest>(body).count('maxBidAmount');
    return bid(body, { bidder: bidderOf(customer), amount, isMaximum: true });
  });

  on.customer('POST /api/v1/bid/buyNow', ({ body, customer }) => {
    const fields = fieldsOf<BuyItNowRequest>(body);
    const auction = lotNamed(fields.id('auctionCode'), fields.id('stockCode'));
    // The customer must confirm the price in force: if the page showed 40 and the auction now asks
    // 45, nothing is bought. Without spare pieces the price is not compared, and the request goes
    // straight on to buyNow.
    if (auction.sparePieces > 0 && fields.count('bidPrice') !== auction.buyNowPrice) {
      refuse('The Buy Now price has changed.');
    }
    buyNow(shop, auction, customer);
    return { data: {}, message: `Congratulations! It's yours for $${auction.buyNowPrice}.` };
  });

  on.customer('GET /api/v1/watchlist', ({ query, customer }): RouteResponse<WatchlistData> => {
    const { items, totalPages } = pageFor(watchedAuctions(shop, customer), query, 20);
    const watchlist = items.map((auction) => watchListEntry(shop, auction, customer));
    return { data: { watchlist, totalPages } };
  });

  on.customer('GET /api/v1/favourites', ({ query, customer }): RouteResponse<FavouritesData> => {
    // The favourites pass through the same selection as the public list, but without the isRunning
    // filter, and the filter groups and sorts are left out of the response.
    const { auctions } = selectAuctions(shop, favouriteAuctions(shop, customer), query);
    const { items, totalPages } = pageFor(auctions, query, 20);
    const products = items.map((auction) => favouriteEntry(shop, auction, customer));
    return { data: { products, totalPages } };
  });

  on.customer('GET /api/v1/bid/history', ({ query, customer }): RouteResponse<BidHistoryData> => {
    // Wins are matched by object identity, so the customer must be the very object held in the
    // shop state, not a copy.
    const wins = shop.wins.filter((win) => win.customer === customer);
    // Wins and losses are merged before paging, each with its end time as a sort key. A win ending
    // at 100, a loss at 200 and a win at 300 come out as 300, 200, 100.
    const rows = [
      ...wins.map((win) => ({ endsAt: win.auction.endsAt, row: wonRow(shop, win) })),
      ...lostAuctions(shop, customer).map((auction) => ({
        endsAt: auction.endsAt,
        row: lostRow(shop, auction, customer),
      })),
    ].sort((one, other) => other.endsAt - one.endsAt);
    // This route calls its page size perPageProduct, so it is renamed to what pageFor expects.
    const paging = { page: query.page, pageSize: query.perPageProduct };
    const { items, totalPages } = pageFor(rows, paging, 20);
    return { data: { bidHistory: items.map(({ row }) => row), totalPages } };
  });

  // Only unpaid wins are counted, so the number can be lower than the wins in the history.
  // Automatic payment shows as enabled only if the customer wants it and could also order at once.
  on.customer('GET /api/v1/bid/allCount', ({ customer }): RouteResponse<AuctionCountsData> => ({
    data: {
      isCanadianResident: customer.isCanadaResident,
      customer: {
        auctionWonCount: unpaidWins(shop, customer).length,
        watchListCount: watchedAuctions(shop, customer).length,
        personalFavoritesCount: favouriteAuctions(shop, customer).length,
        autoPayEnable: customer.wantsAutoPay && canOrderAtOnce(customer),
      },
    },
  }));
};
