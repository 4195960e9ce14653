/*
 * Builds the hour-by-hour list of products whose airing ended within the last day. hourSlots
 * groups the airings and hands each product to recentItem, which arranges the product's selections
 * in one flat group or in nested ones, depending on how many options it has. Each selection
 * becomes a variant, priced as a single article or, for a bundle, as the sum of its reduced
 * members. recentProduct supplies the common fields; callers spread it first and then replace what
 * differs.
 */
import type {
  RecentlyOnAirHourSlot,
  RecentlyOnAirItem,
  RecentlyOnAirVariant,
} from '@/foundation/records/liveTv';
import type { Product } from '../catalogue/product.ts';
import { studioTime } from '../core/calendar.ts';
import { DAY, HOUR } from '../core/clock.ts';
import { cents, dollars, percentOf, sumOf } from '../core/money.ts';
import type { Shopper } from '../model/customers.ts';
import { ratingOf } from '../model/feedback.ts';
import { stockOf, wholeProduct, type Article } from '../model/inventory.ts';
import { isBundle, lineupOf, type Selection } from '../model/lineup.ts';
import type { ShopState } from '../model/state.ts';
import { MISSED_BUY_ALL_PERCENT } from '../model/television.ts';
import { allPictures } from '../model/urls.ts';
import { stockOfSelection } from './onAir.ts';
import { isClearance, priceOf, stavioOf, wishlistInfo } from './products.ts';

const SHOWS = ['Gem Hunters', 'The Style Edit', 'Designer Hour', 'Vault Finds', 'At Home with Us'];

/**
 * Name, pictures, price and stock follow the unit, while rating, clearance and the instalment
 * offer follow the product, so variants of one product share the latter.
 */
function recentProduct(shop: ShopState, article: Article) {
  const { product, unit } = article;
  return {
    stockCode: unit.sku,
    name: unit.name,
    productImages: { medium: allPictures(shop, unit) },
    rating: ratingOf(shop, product),
    price: priceOf(article),
    isClearance: isClearance(product),
    stavio: stavioOf(product, cents(product.price)),
    isAvailable: stockOf(shop, article) > 0,
  };
}

function bundleOffer(shop: ShopState, selection: Selection) {
  const { members } = selection;
  // The first member's product lends the bundle its name, pictures and rating, so a bundle needs
  // at least one member.
  const { product } = members[0];
  // The reduction is taken from each member in cents before adding up. At a rate of 10, members of
  // $50 and $30 would count 4500 and 2700 cents, making $72.
  const reduced = (price: number) => cents(price) - percentOf(cents(price), MISSED_BUY_ALL_PERCENT);
  const price = sumOf(members, ({ unit }) => reduced(unit.price));
  // The spread must stay first: price, stavio and isAvailable below replace the values that belong
  // to the whole product alone.
  return {
    ...recentProduct(shop, wholeProduct(product)),
    productIds: members.map(({ unit }) => unit.sku),
    price: {
      current: dollars(price),
      original: sumOf(members, ({ unit }) => unit.retailValue),
      sale: { preSaleValue: 0, savedPercentage: MISSED_BUY_ALL_PERCENT },
    },
    stavio: stavioOf(product, price),
    isAvailable: stockOfSelection(shop, selection) > 0,
  };
}

/**
 * Both branches supply productIds, with an empty list for anything but a bundle.
 */
function recentVariant(shop: ShopState, selection: Selection): RecentlyOnAirVariant {
  const offer = isBundle(selection)
    ? bundleOffer(shop, selection)
    : { ...recentProduct(shop, selection.members[0]), productIds: [] };
  return { brainstormText: selection.labels[0], ...offer };
}

export function recentItem(shop: ShopState, shopper: Shopper, product: Product): RecentlyOnAirItem {
  const lineup = lineupOf(product);
  const variants = (selections: Selection[]) => selections.map((each) => recentVariant(shop, each));
  // One option fills singleGroup. Two or more fill multiGroup, grouped by the second label, with
  // the first label naming each variant inside its group. A product without options leaves both
  // empty.
  const levels = product.options.length;
  // Here a bundle is known by its choice being "Buy All", so the sizes are the options.
  const groups = levels > 1 ? [...Map.groupBy(lineup, ({ labels }) => labels[1] ?? '')] : [];
  return {
    ...recentProduct(shop, wholeProduct(product)),
    isProduct: true,
    badge: product.badge ?? '',
    wishlistInfo: wishlistInfo(shopper, product),
    singleGroup: levels === 1 ? variants(lineup) : [],
    multiGroup: groups.map(([option, selections]) => ({
      groupBrainstormText: option,
      auctionItem: variants(selections),
    })),
    buyAllDiscount: lineup.some(isBundle) ? MISSED_BUY_ALL_PERCENT : 0,
    shippingCharges: 0,
  };
}

/** Newest first; an hour in which nothing left the air has no slot. */
export function hourSlots(shop: ShopState, shopper: Shopper): RecentlyOnAirHourSlot[] {
  // The comparison is strict, so an airing that ended exactly one day ago is already left out.
  const lastDay = shop.tv.aired.filter(({ endedAt }) => endedAt > shop.clock.now() - DAY);
  // Dividing by HOUR and rounding down gives one number per clock hour. Nothing is sorted here:
  // the map keeps the order in which hours first appear, so the order of the slots depends on the
  // order of the aired list.
  const byHour = Map.groupBy(lastDay, ({ endedAt }) => Math.floor(endedAt / HOUR));
  return [...byHour].map(([hour, airings]) => {
    // Multiplying back gives the start of the hour, so airings that ended at different minutes
    // share one label.
    const { date, clock, meridiem, timeZone } = studioTime(hour * HOUR);
    // The title depends on the hour number alone and so stays the same between requests. Hour 7,
    // for example, gives 7 % 5 = 2, "Designer Hour".
    return {
      calendarDate: { date: `${date} ${clock}`, meridiem, timeZone },
      titleName: SHOWS[hour % SHOWS.length] ?? '',
      stockListDetail: airings.map(({ product }) => recentItem(shop, shopper, product)),
    };
  });
}
