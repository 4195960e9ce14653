/* The members of a product set, as the shopper has ticked and sized them. */
import { formatCents, sumCents } from '@/foundation/money';
import type { CartAddItem } from '@/foundation/records/cart';
import type { ProductSetItem, ProductSetVariant } from '@/foundation/records/product';
import { SIZE_ROW } from '../model/variants';

export interface SetMember extends ProductSetItem {
  /** Ticked. */
  currentProduct: boolean;
  /** The `productId` of the size that the shopper chose in the set. */
  chosenSize?: string;
}

interface ShownSet {
  items: readonly ProductSetItem[];
  members: readonly SetMember[];
}

export const membersOf = (items: readonly ProductSetItem[]): SetMember[] =>
  items.map((item) => ({ ...item, currentProduct: true }));

export const memberSizes = ({ variants }: ProductSetItem) =>
  variants?.find(({ id }) => id === SIZE_ROW)?.product ?? [];

export const chosenSizeOf = (member: ProductSetItem) =>
  memberSizes(member).find(({ productId }) => String(productId) === String(member.sku));

/** The first member is the page's own product, and stays ticked. */
export const toggled = (members: readonly SetMember[], position: number) =>
  members.map((member, index) =>
    index === position && index > 0
      ? { ...member, currentProduct: !member.currentProduct }
      : member,
  );

const inSize = (member: SetMember, { productId, name, price }: ProductSetVariant): SetMember => ({
  ...member,
  sku: productId,
  chosenSize: productId,
  name,
  price: { current: price },
});

export const sized = (members: readonly SetMember[], position: number, size: ProductSetVariant) =>
  members.map((member, index) => (index === position ? inSize(member, size) : member));

const companionsOf = (items: readonly ProductSetItem[]) =>
  items
    .slice(1)
    .map(({ sku }) => sku)
    .join();

/** The first member is left out: its `sku` follows the variant that the page shows. */
export const isSameSet = (one: readonly ProductSetItem[], other: readonly ProductSetItem[]) =>
  companionsOf(one) === companionsOf(other);

/** A reloaded set, with the ticks that were made in it and the sizes that are still in stock. */
export const withChoicesOf = (earlier: ShownSet, items: readonly ProductSetItem[]): SetMember[] =>
  items.map((item, position) => {
    const { currentProduct = true, chosenSize } = earlier.members[position] ?? {};
    const size = memberSizes(item).find(({ productId }) => productId === chosenSize);
    const member = { ...item, currentProduct };
    // A size picked on the page since then holds over the one chosen in the set.
    const hasPageSize = position === 0 && item.sku !== earlier.items[0]?.sku && chosenSizeOf(item);
    return size?.orderable && !hasPageSize ? inSize(member, size) : member;
  });

const ticked = (members: readonly SetMember[]) =>
  members.filter(({ currentProduct }) => currentProduct);

/** The combination that the back end gives a discount for. */
export const tickedSkus = (members: readonly SetMember[]) =>
  ticked(members)
    .map(({ sku }) => sku)
    .join(',');

export const lacksSize = (member: SetMember) =>
  member.currentProduct && memberSizes(member).length > 0 && !chosenSizeOf(member);

/** `struck` is the sum before the discount, where there is one. */
export function setAmounts(members: readonly SetMember[], percent: number) {
  const sum = sumCents(ticked(members).map(({ price }) => price?.current));
  if (!(percent > 0)) return { buyAll: formatCents(sum) };
  return { buyAll: formatCents(sum - (sum * percent) / 100), struck: formatCents(sum) };
}

export const setLines = (members: readonly SetMember[], productSetID?: string | null) =>
  ticked(members).map(({ sku }): CartAddItem => ({
    productId: sku,
    quantity: 1,
    ...(productSetID !== undefined && productSetID !== null && { productSetID }),
  }));
