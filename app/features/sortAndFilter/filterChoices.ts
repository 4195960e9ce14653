import type { FilterGroup } from '@/foundation/records/common';

/** The ticked values of each group, by `attributeId`, in the order the groups were first chosen in. */
export type FiltersSelected = ReadonlyMap<string, readonly string[]>;

export const NO_FILTERS: FiltersSelected = new Map();

/** "metal=Gold,Silver:brand=Lumora" */
export const filterText = (selected: FiltersSelected) =>
  [...selected]
    .filter(([, values]) => values.length > 0)
    .map(([attributeId, values]) => `${attributeId}=${values.join(',')}`)
    .join(':');

export const takesMany = (group: FilterGroup) => group.isSingleSelector === false;

export const tickedIn = (selected: FiltersSelected, group: FilterGroup) =>
  selected.get(group.attributeId) ?? [];

const valuesWhere = (group: FilterGroup, holds: (option: FilterGroup['params'][0]) => boolean) => [
  ...new Set(group.params.filter(holds).map(({ value }) => value)),
];

/** What is applied, as far as the response doesn't itself say which options are in force. */
export function filtersInForce(applied: FiltersSelected, groups: FilterGroup[]): FiltersSelected {
  const flagged = groups
    .map((group) => [group.attributeId, valuesWhere(group, ({ selected }) => selected)] as const)
    .filter(([, values]) => values.length > 0);
  return new Map([...applied, ...flagged]);
}

/** After a tap on an option. A group that takes one value can't be emptied. */
export function withTap(selected: FiltersSelected, group: FilterGroup, tapped: string) {
  const ticked = tickedIn(selected, group);
  const values = takesMany(group)
    ? valuesWhere(group, ({ value }) => ticked.includes(value) !== (value === tapped))
    : [tapped];
  return new Map(selected).set(group.attributeId, values);
}
