/* The option and the size that the shopper has picked for each unit of a tier. */
import type { ProductDetailPayload } from '@/foundation/payloads/catalogue';
import type {
  ProductDetailRecord,
  ProductVariantOption,
  ProductVariantValue,
} from '@/foundation/records/product';
import { asText } from '@/foundation/text';
import { rowsOf, SIZE_ROW, variantRowsOf } from '../model/variants';

type WithOptions = Pick<ProductDetailRecord, 'multiLevelBaseOptions'>;

export interface UnitPick {
  option: ProductVariantValue;
  /** Always one of that option's own sizes. */
  choice?: ProductVariantValue;
}

export interface UnitPicks {
  rows: ReadonlyMap<string, UnitPick>;
  lastOption?: ProductVariantValue;
  /** By an option's `productId`, as far as they have been answered. */
  sizes: ReadonlyMap<string, ProductVariantValue[]>;
}

export const NO_PICKS: UnitPicks = { rows: new Map(), sizes: new Map() };

/** Only the first row is offered. Without any, the units are all alike and get no rows. */
export const optionGroupOf = (record: WithOptions) =>
  variantRowsOf(record).find(({ values }) => values?.length > 0);

const choiceGroupOf = (record: WithOptions) => rowsOf(record).find(({ id }) => id === SIZE_ROW);

/** Here all count: the sheet greys those that can't be had. */
const sizesOf = (record: WithOptions) => choiceGroupOf(record)?.values ?? [];

export const placeholdersOf = (record: WithOptions) => ({
  option: `Select ${optionGroupOf(record)?.displayName ?? ''}`,
  choice: `Select ${choiceGroupOf(record)?.displayName ?? 'Size'}`,
});

/** Asks for the record of an option, which has that option's sizes. */
export const optionRequest = (
  group: ProductVariantOption,
  option: ProductVariantValue,
): ProductDetailPayload => ({
  productID: option.productId,
  selectedValues: [[group.id, asText(option.value)]],
});

/** A response without any rows says nothing about the option's sizes, so they stay unknown. */
export function withSizes(picks: UnitPicks, option: ProductVariantValue, response: WithOptions) {
  if (rowsOf(response).length === 0) return picks;
  return { ...picks, sizes: new Map(picks.sizes).set(option.productId, sizesOf(response)) };
}

/** The row loses its size, which belonged to the option before. */
export const withOption = (
  picks: UnitPicks,
  key: string,
  option: ProductVariantValue,
): UnitPicks => ({
  ...picks,
  rows: new Map(picks.rows).set(key, { option }),
  lastOption: option,
});

/** Whose sizes a row chooses from: its own option's, else those of the option picked last. */
export const optionFor = ({ rows, lastOption }: UnitPicks, key: string) =>
  rows.get(key)?.option ?? lastOption;

export function withChoice(picks: UnitPicks, key: string, choice: ProductVariantValue): UnitPicks {
  const option = optionFor(picks, key);
  return option ? { ...picks, rows: new Map(picks.rows).set(key, { option, choice }) } : picks;
}

export const emptied = (picks: UnitPicks): UnitPicks => ({ ...picks, rows: new Map() });

/** Until the row's option has answered, the page's record says whether there are sizes. */
export function takesSize(picks: UnitPicks, key: string, record: WithOptions) {
  const option = picks.rows.get(key)?.option;
  return ((option && picks.sizes.get(option.productId)) ?? sizesOf(record)).length > 0;
}

/** Nothing while the row lacks a pick. */
export function productIdIn(picks: UnitPicks, key: string, record: WithOptions) {
  const row = picks.rows.get(key);
  return (takesSize(picks, key, record) ? row?.choice : row?.option)?.productId;
}

export function missingText(picks: UnitPicks, key: string, record: WithOptions) {
  if (productIdIn(picks, key, record) !== undefined) return undefined;
  if (takesSize(picks, key, record)) return 'Please Select The Variants And Size';
  const isSizeItself = placeholdersOf(record).option === 'Select Size';
  return isSizeItself ? 'Please Select The Size' : 'Please Select The Variants';
}
