import { AlertMessage } from '@/foundation/constants/alertMessages';
import { createListeners } from '../listeners';
import { showSnackbar } from './messages';
import type { Until } from './messageStore';
import { isOffline } from './offline';

/** What to tell the shopper about a failure: the server's own text, if it sent one. */
export const failureText = (reason?: string) =>
  reason ?? (isOffline() ? AlertMessage.Offline : AlertMessage.ServiceOff);

const failures = createListeners();

/** Calls back when the shopper is told that something has failed. Returns the way to stop listening. */
export const onFailureShown = failures.subscribe;

let latest: { request?: string; end: () => void } | undefined;

/**
 * With the `request` that has failed, the message ends once that is sent again. Nobody has asked for a load
 * that a page repeats by itself, so its failure replaces no other.
 */
export function showFailure(message: string = failureText(), request?: string, isLoad = false) {
  // The offline sheet explains every failure.
  if (isOffline() || (isLoad && latest)) return;
  const until: Until = (end) => {
    const own = { request, end };
    latest = own;
    return () => {
      if (latest === own) latest = undefined;
    };
  };
  showSnackbar(message, { length: 'long', until });
  failures.notify();
}

/** An apology must not stand beside the outcome of the next try. */
export function endFailureOf(request: string) {
  if (latest?.request === request) latest.end();
}
