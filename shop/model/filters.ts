import type { FilterGroup } from '@/foundation/records/common';

/** One way to narrow a list. */
export interface Facet<Item> {
  id: string;
  label: string;
  isSingleSelector: boolean;
  /** What could be offered for these items; options that match none are left out. */
  options: (items: Item[]) => { label: string; value: string }[];
  matches: (item: Item, value: string) => boolean;
}

type Clauses = Map<string, string[]>;

/** "metal=Gold,Silver:c_color=Blue". Addresses of the web shop write "c_" before an attribute. */
function parseFilter(text: string): Clauses {
  const clauses = text.replaceAll('%26', '&').split(':');
  return new Map(
    clauses.flatMap((clause) => {
      const [id = '', values] = clause.split('=');
      return values ? [[id.replace(/^c_/, ''), values.split(',')] as const] : [];
    }),
  );
}

const sameText = (one: string | undefined, other: string) =>
  one?.toLowerCase() === other.toLowerCase();

/** A facet over one text of an item, of which several can be chosen. */
export function textFacet<Item>(
  id: string,
  label: string,
  valueOf: (item: Item) => string | undefined,
): Facet<Item> {
  return {
    id,
    label,
    isSingleSelector: false,
    options: (items) =>
      [...new Set(items.flatMap((item) => valueOf(item) ?? []))]
        .sort()
        .map((value) => ({ label: value, value })),
    matches: (item, value) => sameText(valueOf(item), value),
  };
}

/** Values of a group widen, groups narrow, and a clause for no known facet is ignored. */
export function applyFilter<Item>(items: Item[], facets: Facet<Item>[], filterText = '') {
  const clauses = parseFilter(filterText);
  const passing = (applied: Facet<Item>[]) =>
    items.filter((item) =>
      applied.every(({ id, matches }) => clauses.get(id)?.some((v) => matches(item, v)) ?? true),
    );

  /** A group offers what the other groups leave, and whatever is chosen in it. */
  function groupOf(facet: Facet<Item>): FilterGroup {
    const reachable = passing(facets.filter((other) => other !== facet));
    const params = facet
      .options(items)
      .map((option) => ({
        ...option,
        selected: clauses.get(facet.id)?.some((value) => sameText(value, option.value)) ?? false,
      }))
      .filter(({ value, selected }) => selected || reachable.some((i) => facet.matches(i, value)));
    const { id, label, isSingleSelector } = facet;
    return { category: label, attributeId: id, isSingleSelector, params };
  }

  return {
    items: passing(facets),
    groups: facets.map(groupOf).filter(({ params }) => params.length > 0),
  };
}
