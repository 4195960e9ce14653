/*
 * Joins the German sections into a partial dictionary, which `withFallback` completes from
 * English.
 */
import { account } from './account';
import { catalogue } from './catalogue';
import { shell } from './shell';
import { signIn } from './signIn';
import { wallet } from './wallet';

export const german = { ...shell, ...signIn, ...account, ...wallet, ...catalogue };
