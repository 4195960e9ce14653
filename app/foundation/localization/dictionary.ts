import type { english } from './english/english';

/** English is the reference: it has every entry. */
export type Dictionary = typeof english;

type SomeOf<Entry> = Entry extends string | string[]
  ? Entry
  : { [Key in keyof Entry]?: SomeOf<Entry[Key]> };

/** Another language has any of the English entries; German also has one of its own. */
export type Translation = SomeOf<
  Dictionary & { drawerMenu: { loggedIn: { account: { manageWatchlist: string } } } }
>;
