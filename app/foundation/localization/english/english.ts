/*
 * Joins the sections into one object, whose inferred type becomes `Dictionary`; of a top-level key
 * in two sections, the later one would win.
 */
import { account } from './account';
import { catalogue } from './catalogue';
import { checkout } from './checkout';
import { live } from './live';
import { shell } from './shell';
import { signIn } from './signIn';
import { wallet } from './wallet';

export const english = {
  ...shell,
  ...signIn,
  ...account,
  ...wallet,
  ...catalogue,
  ...live,
  ...checkout,
};
