/* A record's variant rows, and what is picked in them. */
import type {
  ProductDetailRecord,
  ProductVariantOption,
  ProductVariantValue,
} from '@/foundation/records/product';

export const SIZE_ROW = 'size';

type WithOptions = Partial<Pick<ProductDetailRecord, 'multiLevelBaseOptions'>>;

/** What is picked in each row, by the row's id, in the order in which rows got a pick. */
export type Picks = ReadonlyMap<string, ProductVariantValue>;

/** In place of an empty list the back end may send `{}` or "". */
export const rowsOf = ({ multiLevelBaseOptions: rows }: WithOptions) =>
  Array.isArray(rows) ? rows : [];

/** Every row but the sizes. */
export const variantRowsOf = (record: WithOptions) =>
  rowsOf(record).filter(({ id }) => id !== SIZE_ROW);

/** The sizes on offer. */
export const sizesOf = (record: WithOptions) =>
  rowsOf(record)
    .find(({ id }) => id === SIZE_ROW)
    ?.values?.filter(({ hasAllValues }) => hasAllValues === true) ?? [];

export const isSingleLevel = (record: WithOptions) =>
  rowsOf(record).length === 1 && variantRowsOf(record).length === 1;

type Row = Pick<ProductVariantOption, 'id' | 'values'>;

/** The sizes come first: their values name the product most exactly. */
const offeredRows = (record: WithOptions): Row[] => [
  { id: SIZE_ROW, values: sizesOf(record) },
  ...variantRowsOf(record),
];

/** Two values of a row can read the same, so `value` decides only where nothing else does. */
export function pickedIn({ id, values }: Row, picks: Picks): ProductVariantValue | undefined {
  const pick = picks.get(id);
  if (!pick || !values) return undefined;
  if (values.includes(pick)) return pick;

  // The pick was made in an earlier record. A size of another colour has another `productId`.
  const key = id === SIZE_ROW ? 'productId' : 'id';
  const same = values.find((each) => each[key] != null && each[key] === pick[key]);
  const namesakes = values.filter(({ value }) => value === pick.value);
  return same ?? (namesakes.length === 1 ? namesakes[0] : undefined);
}

/** Nobody has to pick what has no alternative. */
const onlyValue = ({ values }: Row) =>
  values?.length === 1 && values[0]?.selectable !== false ? values[0] : undefined;

/**
 * What the record marks. Where it marks nothing, an earlier pick stays if it is still on offer. What
 * is left once a colour has been picked is no pick: it may be another size than the shopper's.
 */
export function picksAfter(record: WithOptions, earlier: Picks = new Map()): Picks {
  const offered = new Map<string, ProductVariantValue>();
  for (const row of offeredRows(record)) {
    const chosen =
      row.values?.find(({ selected }) => selected) ??
      (earlier.size > 0 ? pickedIn(row, earlier) : onlyValue(row));
    if (chosen) offered.set(row.id, chosen);
  }
  const stillPicked = [...earlier].filter(([id]) => offered.has(id));
  return new Map([...stillPicked, ...offered]);
}

/** The stock unit that the picks lead to, if there is any pick. */
export const pickedProductId = (record: WithOptions, picks: Picks) =>
  offeredRows(record)
    .map((row) => pickedIn(row, picks))
    .find((value) => value !== undefined)?.productId;
