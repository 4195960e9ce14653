/*
 * Describes the item on air in two shapes: a full record for loading the page and a smaller
 * message for live updates. Both take the item's selections, single articles or bundles, from
 * `availableFirst` and price them with `offerOn`, so order, stock and prices agree between the
 * two. `onAirRecord` lists them flat with pictures and texts, while `onAirMessage` groups them
 * into a tree by their labels. Stock is read on each call.
 */
import type {
  LiveTv,
  LiveTvTreeGroup,
  LiveTvUpdateMessage,
  OnAirProduct,
} from '@/foundation/records/liveTv';
import { dollars } from '../core/money.ts';
import { ratingOf } from '../model/feedback.ts';
import { stockOf } from '../model/inventory.ts';
import { isBundle, lineupOf, type Selection } from '../model/lineup.ts';
import { instalmentOf } from '../model/pricing.ts';
import type { ShopState } from '../model/state.ts';
import type { OnAir } from '../model/television.ts';
import { allPictures, productUrl } from '../model/urls.ts';

const RUNNING = 1;

/**
 * Sent between items, so the client finds the same fields with zeros and empty lists instead of
 * null.
 */
const NOTHING_ON_AIR: LiveTv = {
  products: [],
  productIDs: [],
  currentPrice: 0,
  startPrice: 0,
  stavioInfo: { installmentsAmount: 0, installmentsNumber: 0, hasStavio: false },
};

/** A bundle lasts as long as its scarcest member. */
export const stockOfSelection = (shop: ShopState, { members }: Selection) =>
  Math.min(...members.map((member) => stockOf(shop, member)));

/** The client takes the first entry's stock while nothing is chosen, so it has to have some. */
function availableFirst(shop: ShopState, { product }: OnAir) {
  // A number, so that the comparison below can subtract: 0 for available sorts before 1 for sold
  // out.
  const isSoldOut = (selection: Selection) => Number(stockOfSelection(shop, selection) === 0);
  // Single articles come before bundles, and stock decides within each group. The sort is stable,
  // so equals stay in the order of the lineup.
  return lineupOf(product).sort(
    (one, other) =>
      Number(isBundle(one)) - Number(isBundle(other)) || isSoldOut(one) - isSoldOut(other),
  );
}

/**
 * The item's price is for one unit, so a bundle of 3 at $25 costs $75, and the instalment is
 * worked out from the $75.
 */
function offerOn(shop: ShopState, item: OnAir, selection: Selection) {
  const units = selection.members.length;
  const stock = stockOfSelection(shop, selection);
  return {
    stock,
    productStockBuyAll: isBundle(selection) ? stock : 0,
    price: dollars(item.price * units),
    startPrice: dollars(item.startPrice * units),
    emiPrice: dollars(instalmentOf(item.price * units, item.instalments)),
  };
}

function onAirProduct(shop: ShopState, item: OnAir, selection: Selection): OnAirProduct {
  const { id, labels, members } = selection;
  const { product, unit } = members[0];
  const pictures = allPictures(shop, unit);
  // Member skus are sent just for bundles with exactly two labels; other selections get an empty
  // list.
  const listsMembers = isBundle(selection) && labels.length === 2;
  // The short description is the first paragraph: the pattern removes what follows the first
  // `</p>`, across line breaks too. A text without that tag stays whole.
  return {
    ID: id,
    name: unit.name,
    rating: ratingOf(shop, product),
    images: pictures.map(({ url }) => url),
    imagesMobile: pictures,
    attributes: labels,
    ...offerOn(shop, item, selection),
    isStavio: item.instalments > 0,
    stavioNo: item.instalments,
    productIds: listsMembers ? [members.map((member) => member.unit.sku)] : [],
    link: productUrl(shop, product),
    shortDescription: unit.description.replace(/(?<=<\/p>).*/s, ''),
    longDescription: unit.description,
    features: unit.features,
  };
}

/**
 * Prices of a single unit, whatever bundles the lineup has.
 */
const headline = ({ price, startPrice, instalments }: OnAir) => ({
  currentPrice: dollars(price),
  startPrice: dollars(startPrice),
  stavioInfo: {
    installmentsAmount: dollars(instalmentOf(price, instalments)),
    installmentsNumber: instalments,
    hasStavio: instalments > 0,
  },
});

export function onAirRecord(shop: ShopState): LiveTv {
  const item = shop.tv.onAir;
  if (!item) return NOTHING_ON_AIR;
  const lineup = availableFirst(shop, item);
  return {
    products: lineup.map((selection) => onAirProduct(shop, item, selection)),
    productIDs: lineup.map(({ id }) => id),
    ...headline(item),
  };
}

export function onAirMessage(shop: ShopState, item: OnAir): LiveTvUpdateMessage {
  const lineup = availableFirst(shop, item);
  // Takes a label with its selections, the pair that `Map.groupBy` yields, so it can be mapped
  // over the groups directly.
  const groupOf = ([label, selections]: [string, Selection[]]): LiveTvTreeGroup => ({
    productAttributeValue: label,
    products: selections.map((selection) => {
      const { stock, emiPrice, ...offer } = offerOn(shop, item, selection);
      const { id, labels } = selection;
      // The second label names the entry within its group: with labels Gold and 7, the group is
      // Gold and the entry 7. With one label, that one is used.
      const productAttributeValue = labels[1] ?? labels[0];
      return { productAttributeValue, productID: id, productStock: stock, ...offer };
    }),
  });
  // With two or more options the tree has a group per first label, in the order in which the
  // sorted lineup first shows them. Otherwise one group holds the whole lineup.
  const isTwoLevel = item.product.options.length > 1;
  const { stavioInfo, ...prices } = headline(item);
  return {
    status: RUNNING,
    productID: (item.product.variants[0] ?? item.product).sku,
    ...prices,
    stavio: {
      isSVAuction: stavioInfo.hasStavio,
      emiCount: stavioInfo.installmentsNumber,
      emiPrice: stavioInfo.installmentsAmount,
    },
    stavioInfo,
    productTree: isTwoLevel
      ? [...Map.groupBy(lineup, ({ labels }) => labels[0])].map(groupOf)
      : [groupOf([lineup[0]?.labels[0] ?? '', lineup])],
  };
}
