import { pictureUrls } from '@/features/product/pictureUrls';
import { centsToText, showAmount, toCents } from '@/foundation/money';
import type { Amount } from '@/foundation/records/common';
import type { LiveTv, LiveTvTreeProduct, OnAirProduct } from '@/foundation/records/liveTv';
import { amountOrNothing, type LiveValues } from './liveValues';
import type { PickEntry, Picks } from './picks';

/** The figures on show: in the price lines and in the payment sheet alike. */
export interface Quote {
  price?: Amount;
  startPrice?: Amount;
  stavio?: { count: number; price: Amount };
}

/** A row of the record or of the live tree. `option` and `choice` are labels without a price. */
interface Variant extends Picks {
  /** The option as its picker shows it. */
  label: string;
  isBundle: boolean;
  stock: number;
}

export interface Sku extends Variant {
  id: string;
  product: OnAirProduct;
  pictures: string[];
  quote: Quote;
}

/** The record with the live values laid over it. */
export interface OnAirItem {
  isTwoLevel: boolean;
  skus: [Sku, ...Sku[]];
  /** What the pickers offer, in their order. The live tree may name more than the record has. */
  offered: Variant[];
  /** Holds until a SKU is picked. */
  quote: Quote;
}

export interface ItemOptions {
  /** Before a pick or a message, quote the first SKU instead of the record. */
  quotesFirstSku?: boolean;
  /** Work a one-level instalment out from the price instead of taking the record's. */
  dividesInstalments?: boolean;
}

type TreeRow = Variant & { entry: LiveTvTreeProduct };

const cut = (label?: string | null) => (label ? String(label).split(' $')[0] : undefined);

const namesBundle = (label?: string) => label?.includes('Buy All') === true;

export const isPicked = (variant: Picks, { option, choice }: Picks) =>
  variant.option === option && variant.choice === choice;

const inStock = ({ stock }: Variant) => stock > 0;

function variantOf(labels: (string | undefined)[], stock: unknown, bundleStock: unknown): Variant {
  const isBundle = namesBundle(labels[0]);
  return {
    option: cut(labels[0]),
    choice: cut(labels[1]),
    label: String(labels[0] ?? ''),
    isBundle,
    stock: Number(isBundle && labels.length > 1 ? bundleStock : stock) || 0,
  };
}

function treeRows({ tree }: LiveValues, isTwoLevel: boolean): TreeRow[] | undefined {
  return (isTwoLevel ? tree : tree?.slice(0, 1))?.flatMap((group) =>
    (group?.products ?? []).filter(Boolean).map((entry) => {
      const own = entry.productAttributeValue;
      const labels = isTwoLevel ? [group.productAttributeValue, own] : [own];
      return { ...variantOf(labels, entry.productStock, entry.productStockBuyAll), entry };
    }),
  );
}

function offerOf(flag: boolean | undefined, count: unknown, amount: Amount | undefined) {
  return flag !== false && Number(count) > 0
    ? { count: Number(count), price: amount ?? 0 }
    : undefined;
}

const shareOf = (price: Amount | undefined, count: unknown) =>
  centsToText(toCents(price) / Number(count));

function quoteOfItem(record: LiveTv, live: LiveValues, { quotesFirstSku }: ItemOptions): Quote {
  const { stavioInfo } = record;
  const first = quotesFirstSku ? record.products[0] : undefined;
  return {
    price: live.price ?? amountOrNothing(first?.price) ?? record.currentPrice,
    startPrice: live.startPrice ?? record.startPrice,
    stavio: offerOf(
      live.hasOffer ?? stavioInfo?.hasStavio,
      live.instalmentCount ?? stavioInfo?.installmentsNumber,
      live.instalmentAmount ?? first?.emiPrice ?? stavioInfo?.installmentsAmount,
    ),
  };
}

interface Sources extends ItemOptions {
  record: LiveTv;
  live: LiveValues;
  rows?: TreeRow[];
  isTwoLevel: boolean;
}

function skuOf(product: OnAirProduct, sources: Sources): Sku {
  const id = String(product.ID);
  const labels = (product.attributes ?? []).slice(0, sources.isTwoLevel ? 2 : 1);
  const variant = variantOf(labels, product.stock, product.productStockBuyAll);
  const namesakes = sources.rows?.filter((row) => isPicked(row, variant)) ?? [];
  const hasId = ({ entry }: TreeRow) => String(entry.productID) === id;
  const row = namesakes.find(hasId) ?? namesakes[0] ?? sources.rows?.find(hasId);
  const pictures = pictureUrls(product.images);
  return {
    ...variant,
    id,
    product,
    stock: (row ?? variant).stock,
    pictures: pictures.length > 0 ? pictures : pictureUrls(product.imagesMobile),
    quote: quoteOfSku(product, variant.isBundle, row?.entry, sources),
  };
}

function quoteOfSku(
  product: OnAirProduct,
  isBundle: boolean,
  entry: LiveTvTreeProduct | undefined,
  { record, live, isTwoLevel, dividesInstalments }: Sources,
): Quote {
  // A message's own price is that of one unit, so it says nothing of a bundle.
  const message = isBundle || (entry && !live.isTreeOlder) ? undefined : live;
  const livePrice = amountOrNothing((message ?? entry)?.price);
  const price = livePrice ?? amountOrNothing(product.price) ?? record.currentPrice;
  const startPrice = message?.startPrice ?? entry?.startPrice ?? product.startPrice;

  const count = live.instalmentCount ?? product.stavioNo;
  const isLive = livePrice !== undefined || live.instalmentCount !== undefined;
  // Where no amount fits the price, it is worked out.
  const liveInstalment = isTwoLevel && !isBundle ? live.instalmentAmount : undefined;
  const ownInstalment = dividesInstalments && !isTwoLevel ? undefined : product.emiPrice;
  const instalment = (isLive ? liveInstalment : ownInstalment) ?? shareOf(price, count);

  const isOffered = record.stavioInfo?.hasStavio !== false && product.isStavio !== false;
  return {
    price,
    startPrice: startPrice ?? record.startPrice,
    stavio: offerOf(live.hasOffer ?? isOffered, count, instalment),
  };
}

export function onAirItem(
  record: LiveTv,
  live: LiveValues = {},
  options: ItemOptions = {},
): OnAirItem | undefined {
  const isTwoLevel = (record.products[0]?.attributes?.length ?? 0) > 1;
  const rows = treeRows(live, isTwoLevel);
  const sources = { ...options, record, live, rows, isTwoLevel };
  const [first, ...others] = record.products.map((product) => skuOf(product, sources));
  if (!first) return undefined;
  const skus: OnAirItem['skus'] = [first, ...others];

  function withPrice(row: TreeRow): Variant {
    const price = live.isTreeOlder && !row.isBundle ? live.price : row.entry.price;
    return isTwoLevel ? row : { ...row, label: `${row.option} ${showAmount(price)}`.trim() };
  }

  const bundleLast = [...skus].sort((one, other) => Number(one.isBundle) - Number(other.isBundle));
  const offered = (rows?.map(withPrice) ?? bundleLast).filter(
    (variant) => inStock(variant) && variant.option && (variant.choice || !isTwoLevel),
  );
  return { isTwoLevel, skus, offered, quote: quoteOfItem(record, live, options) };
}

const distinct = (entries: PickEntry[]) =>
  entries.filter(({ value }, index) => entries.findIndex((one) => one.value === value) === index);

export const optionsOf = ({ offered }: OnAirItem) =>
  distinct(offered.map(({ option = '', label }) => ({ value: option, label })));

export const choicesOf = ({ offered }: OnAirItem, option: string | undefined) =>
  distinct(
    offered
      .filter((variant) => variant.option === option)
      .map(({ choice = '' }) => ({ value: choice, label: choice })),
  );

/**
 * The picks without whatever has sold out, and with an option that has no alternative. The same
 * object if nothing changes.
 */
export function stillOffered({ skus, offered, isTwoLevel }: OnAirItem, picks: Picks): Picks {
  const { option, choice } = picks;
  const isOffered = (text?: string) => offered.some((variant) => variant.option === text);
  if (option === undefined) {
    const only = skus[0].option;
    const isOnly = isTwoLevel && skus.every((sku) => sku.option === only);
    return isOnly && isOffered(only) ? { option: only } : picks;
  }
  if (!isOffered(option)) return {};
  if (choice === undefined || offered.some((variant) => isPicked(variant, picks))) return picks;
  return { option };
}

/** The SKUs that the picks name: one, unless a label is repeated. An only SKU needs no pick. */
export function pickedSkus({ skus }: OnAirItem, picks: Picks): Sku[] {
  if (skus.length === 1) return skus;
  if (picks.option === undefined) return [];
  return skus.filter((sku) => isPicked(sku, picks) && inStock(sku));
}

/** The SKU to show while the picks are incomplete: the one already shown, if it fits them. */
export function firstToShow({ skus }: OnAirItem, option?: string, shownId?: string): Sku {
  const candidates = option === undefined ? skus : skus.filter((sku) => sku.option === option);
  return (
    candidates.find(({ id }) => id === shownId) ??
    candidates.find((sku) => inStock(sku) && pictureUrls(sku.product.images).length > 0) ??
    candidates.find(inStock) ??
    skus[0]
  );
}

export const availableStock = (item: OnAirItem, picks: Picks) =>
  (pickedSkus(item, picks)[0] ?? item.skus.find(inStock))?.stock ?? 0;
