import { readNumber } from '@/foundation/numbers';
import type { HomeSection } from '@/foundation/records/home';

/** Only its `position` places a section, and there are as many places as sections. */
export const inOrder = (layout: HomeSection[]) =>
  layout.flatMap((_, row) => layout.find(({ position }) => readNumber(position) === row) ?? []);

/** The new layout, made of the held records wherever nothing changed: those need no redrawing. */
export function keepingUnchanged(held: HomeSection[] | undefined, arrived: HomeSection[]) {
  const known = new Map(held?.map((section) => [JSON.stringify(section), section]));
  return held ? arrived.map((section) => known.get(JSON.stringify(section)) ?? section) : arrived;
}
