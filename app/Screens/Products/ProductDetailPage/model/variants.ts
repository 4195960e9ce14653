/* A record's variant rows, and what is picked in them. */
import type {
  ProductDetailRecord,
  ProductVariantOption,
  ProductVariantValue,
} from '@/foundation/records/product';

export const SIZE_ROW = 'size';

type WithOptions = Partial<Pick<ProductDetailRecord, 'multiLevelBaseOptions'>>;

/** The plain `value` picked in each row, by the row's id, in the order in which rows got one. */
export type Picks = ReadonlyMap<string, string>;

const rowsOf = (record: WithOptions) => record.multiLevelBaseOptions ?? [];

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

export const pickedIn = ({ id, values }: Row, picks: Picks): ProductVariantValue | undefined =>
  values?.find(({ value }) => value === picks.get(id));

/** What the record marks. Where it marks nothing, an earlier pick stays if it is still on offer. */
export function picksAfter(record: WithOptions, earlier: Picks = new Map()): Picks {
  const offered = new Map<string, string>();
  for (const row of offeredRows(record)) {
    const chosen = row.values?.find(({ selected }) => selected) ?? pickedIn(row, earlier);
    if (chosen) offered.set(row.id, chosen.value);
  }
  const stillPicked = [...earlier].filter(([id]) => offered.has(id));
  return new Map([...stillPicked, ...offered]);
}

/** The stock unit that the picks lead to, if there is any pick. */
export const pickedProductId = (record: WithOptions, picks: Picks) =>
  offeredRows(record)
    .map((row) => pickedIn(row, picks))
    .find((value) => value !== undefined)?.productId;
