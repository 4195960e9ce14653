/* From an item and the shopper's picks to what its card shows and buys. Any field may be missing. */
import type { FastBuyItem } from '@/features/fastBuy/fastBuyRules';
import { missingPick, type PickEntry, type Picks } from '@/features/onAir/picks';
import type { Layout } from '@/features/product/productGrid';
import { shortItemName, type CommerceEvent } from '@/foundation/analytics/firebaseEvents';
import { centsToText, sumCents, toDollars } from '@/foundation/money';
import type { LiveTvAddToCartRequest } from '@/foundation/payloads/cart';
import { withQuery } from '@/foundation/queries';
import type { MissedBuyAllQuery } from '@/foundation/records/cart';
import type { RecentlyOnAirItem, RecentlyOnAirVariant } from '@/foundation/records/liveTv';
import { asText } from '@/foundation/text';

const BUY_ALL = 'Buy All';
const NO_SHIPPING_CHARGE = -1;

/** The order without what `useFastBuy` adds: the payment choice and the device's fingerprint. */
export type RecentlyOnAirFastBuySelection = FastBuyItem['order'];

export interface PickedItem {
  item: RecentlyOnAirItem;
  picks: Picks;
}

const labelOf = (text?: string | null) => asText(text).trim();

const entriesOf = (texts: string[]): PickEntry[] =>
  [...new Set(texts.map(labelOf))].filter(Boolean).map((label) => ({ value: label, label }));

const isTwoLevel = ({ multiGroup }: RecentlyOnAirItem) => multiGroup?.length > 0;

/** The variants among which the last pick decides. */
function variantsOf({ item, picks }: PickedItem) {
  if (!isTwoLevel(item)) return item.singleGroup ?? [];
  return item.multiGroup
    .filter(({ groupBrainstormText }) => labelOf(groupBrainstormText) === picks.option)
    .flatMap(({ auctionItem }) => auctionItem ?? []);
}

/** The rows of the pickers. Only a two-level item has `choices`. */
export function pickersOf(picked: PickedItem): { options: PickEntry[]; choices?: PickEntry[] } {
  const { item } = picked;
  const variants = entriesOf(variantsOf(picked).map(({ brainstormText }) => brainstormText));
  if (!isTwoLevel(item)) return { options: variants };
  const groups = entriesOf(item.multiGroup.map(({ groupBrainstormText }) => groupBrainstormText));
  return { options: groups, choices: variants };
}

/**
 * The picks that the latest record still offers. Nobody has to pick what has no alternative, but
 * whatever is left does not replace a pick that has gone.
 */
export function stillOffered({ item, picks }: PickedItem): Picks {
  const pickIn = (entries: PickEntry[] = [], label: string | undefined) => {
    const isOnly = label === undefined && entries.length === 1;
    return entries.find(({ value }) => isOnly || value === label)?.value;
  };
  const option = pickIn(pickersOf({ item, picks }).options, picks.option);
  const { choices } = pickersOf({ item, picks: { option } });
  return { option, choice: pickIn(choices, picks.choice) };
}

function pickedVariant(picked: PickedItem): RecentlyOnAirVariant | undefined {
  const label = isTwoLevel(picked.item) ? picked.picks.choice : picked.picks.option;
  return variantsOf(picked).find(({ brainstormText }) => labelOf(brainstormText) === label);
}

/** The picked variant, else the item itself. */
export const shownRecord = (picked: PickedItem) => pickedVariant(picked) ?? picked.item;

/** With the picked colour. */
export const shownName = (picked: PickedItem) => shownRecord(picked).name || picked.item.name;

/** What to tell a shopper who has yet to pick what the card offers. */
export const unfinishedPick = (picked: PickedItem) =>
  pickersOf(picked).options.length > 0
    ? missingPick(picked.picks, isTwoLevel(picked.item))
    : undefined;

function bundleOf(picked: PickedItem) {
  const variant = pickedVariant(picked);
  if (labelOf(variant?.brainstormText) !== BUY_ALL) return undefined;
  const { buyAllDiscount, shippingCharges } = picked.item;
  return {
    members: variant?.productIds ?? [],
    buyAllDiscount: buyAllDiscount || 0,
    shippingCharges: toDollars(shippingCharges) === 0 ? NO_SHIPPING_CHARGE : shippingCharges,
  };
}

/** Nothing for a bundle without members. */
export function cartRequest(picked: PickedItem): LiveTvAddToCartRequest | undefined {
  const lineOf = (productId: string) => ({ productId, quantity: 1 });
  const bundle = bundleOf(picked);
  if (!bundle) return { products: [lineOf(asText(shownRecord(picked).stockCode))] };
  if (bundle.members.length === 0) return undefined;

  const query = {
    misAuctBuyAllDiscount: bundle.buyAllDiscount,
    misAuctShippingCharges: bundle.shippingCharges,
    isBuyAll: true,
  } satisfies MissedBuyAllQuery;
  return { products: bundle.members.map(lineOf), missedBuyAll: withQuery('', query) };
}

/** A bundle is reported once, as itself. */
export function addToCartEvent(picked: PickedItem, layout: Layout): CommerceEvent {
  const shown = shownRecord(picked);
  const price = toDollars(shown.price?.current);
  const sendsText = layout === 'list' && shown === picked.item;
  const item = {
    item_list_id: 'LiveTV',
    item_id: sendsText ? asText(shown.stockCode) : shown.stockCode,
    item_name: shortItemName(shown.name) ?? '',
    quantity: 1,
    price,
  } as const;
  return { currency: 'USD', value: price, items: [item] };
}

/** What the members of a bundle cost one by one. */
function membersPrice(picked: PickedItem, members: string[]) {
  const skus = members.map(String);
  const variants = variantsOf(picked).filter(({ stockCode }) => skus.includes(String(stockCode)));
  return centsToText(sumCents(variants.map(({ price }) => price?.current)));
}

const figureOf = (value?: string | number | null) => value?.toString().replaceAll('$', '');

/** Nothing for a bundle without members. An offer that the card hides is not made here either. */
export function fastBuyItem(picked: PickedItem): FastBuyItem | undefined {
  const bundle = bundleOf(picked);
  if (bundle?.members.length === 0) return undefined;

  const shown = shownRecord(picked);
  const price = shown.price?.current;
  const stavio = shown.stavio?.status === false ? undefined : shown.stavio;
  const order: RecentlyOnAirFastBuySelection = {
    productId: bundle?.members ?? shown.stockCode,
    quantity: 1,
    currentPrice: figureOf(price),
    stavioNumber: figureOf(stavio?.count),
    stavioAmount: figureOf(stavio?.price),
    isBuyAll: bundle !== undefined,
    ...(bundle && {
      buyAllDiscount: bundle.buyAllDiscount,
      shippingCharges: bundle.shippingCharges,
      missedBuyAll: true,
    }),
  };
  return {
    order,
    name: shownName(picked),
    price,
    stavio,
    ...(bundle && { membersPrice: membersPrice(picked, bundle.members) }),
  };
}
