/**
 * One choice in a picker, in the shape shared by the country and state lists, which are built from
 * code-to-name tables.
 */
export interface BottomSheetDataEntry {
  id: string;
  text: string;
  value: string;
  /** The URL of an SVG picture, or empty. */
  image: string;
}

const entriesOf = (names: Record<string, string>): BottomSheetDataEntry[] =>
  Object.entries(names).map(([id, text]) => ({ id, text, value: id, image: '' }));

export const DEFAULT_COUNTRY = 'United States';

export const COUNTRIES = entriesOf({ us: DEFAULT_COUNTRY, ca: 'Canada' });

/**
 * Keyed by the country's display text, not its id, because the form stores the text. Renaming a
 * country means changing its key here as well.
 */
const STATES: Record<string, BottomSheetDataEntry[]> = {
  [DEFAULT_COUNTRY]: entriesOf({
    AL: 'Alabama',
    AK: 'Alaska',
    AS: 'American Samoa',
    AZ: 'Arizona',
    DC: 'District of Columbia',
    FM: 'Federated States of Micronesia',
    MP: 'Northern Mariana Islands',
  }),
  Canada: entriesOf({ AB: 'Alberta', BC: 'British Columbia', MB: 'Manitoba', NB: 'New Brunswic' }),
};

/**
 * An unlisted country gives an empty list, not an error.
 */
export const statesOf = (country: string) => STATES[country] ?? [];

/** A country with the first of its states. */
export const regionIn = (country: string) => ({ country, state: statesOf(country)[0]?.text ?? '' });
