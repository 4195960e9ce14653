/* What a list shows: the slots of the last response, and the picked one. */
import type {
  RecentItemsData,
  RecentlyOnAirHourSlot,
  RecentlyOnAirItem,
} from '@/foundation/records/liveTv';
import { joinPresent } from '@/foundation/text';

export interface Slot {
  label: string;
  items: RecentlyOnAirItem[];
}

export interface Listing {
  slots: Slot[];
  /** The position of the picked slot. */
  position: number;
}

/** The last 25 items are one slot without a label. Nothing if the response holds no list. */
export function slotsOf(data?: RecentlyOnAirHourSlot[] | RecentItemsData | null) {
  if (Array.isArray(data)) return data.map(hourSlot);
  const items = data?.productList;
  if (!Array.isArray(items)) return undefined;
  return items.length > 0 ? [{ label: '', items }] : [];
}

const hourSlot = ({ calendarDate, titleName, stockListDetail }: RecentlyOnAirHourSlot): Slot => ({
  label: joinPresent([
    calendarDate?.date,
    calendarDate?.meridiem,
    calendarDate?.timeZone,
    titleName,
  ]),
  items: stockListDetail ?? [],
});

/** The newest show may have no items yet. */
export const newestOf = (slots: Slot[]) =>
  slots.filter(({ items }) => items.length > 0).slice(0, 1);

/** Slots move down as the hours pass, so the picked one is found again by its label. */
export function reloaded(listing: Listing | undefined, slots: Slot[]): Listing {
  if (listing && slots.length === 0) return listing;
  const picked = listing?.slots[listing.position]?.label;
  const position = slots.findIndex(({ label }) => label === picked);
  return { slots, position: Math.max(position, 0) };
}
