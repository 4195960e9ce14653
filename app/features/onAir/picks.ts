export const SELECT_OPTION = 'Select Option';
export const SELECT_CHOICES = 'Select Choices';
export const OPTION_FIRST = 'Please select option first';

/** What the shopper has picked of an item: its option and, if it has two levels, its choice. */
export interface Picks {
  option?: string;
  choice?: string;
}

/** A row of a picker. Its `label` may change, as with a live price, while its `value` stays picked. */
export interface PickEntry {
  value: string;
  label: string;
}

/** What to tell a shopper who wants to buy, or nothing if the picks are complete. */
export function missingPick({ option, choice }: Picks, isTwoLevel: boolean) {
  if (!isTwoLevel) return option === undefined ? OPTION_FIRST : undefined;
  if (option === undefined) return 'Please select option and choices first';
  return choice === undefined ? 'Please select choices data' : undefined;
}
