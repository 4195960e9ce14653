import type { Dictionary } from '@/foundation/localization/dictionary';

type Labels = Dictionary['reviewRating']['data'];

export interface ReviewOption<Value> {
  text: string;
  value: Value;
}

export const sortOptions = ({ sort }: Labels): ReviewOption<string>[] => [
  { text: sort.mostHelpful, value: 'vote_up:desc' },
  { text: sort.mostRecent, value: 'date:desc' },
  { text: sort.oldest, value: 'date:asc' },
  { text: sort.highestRated, value: 'rating:desc' },
  { text: sort.lowestRated, value: 'rating:asc' },
];

export const starOptions = ({ filter }: Labels): ReviewOption<number>[] => [
  { text: filter.fiveStar, value: 5 },
  { text: filter.fourStar, value: 4 },
  { text: filter.threeStar, value: 3 },
  { text: filter.twoStar, value: 2 },
  { text: filter.oneStar, value: 1 },
];

/** Those of the options that have one of the values, in the options' order. */
export const among = <Value>(options: ReviewOption<Value>[], values: readonly Value[]) =>
  options.filter(({ value }) => values.includes(value));
