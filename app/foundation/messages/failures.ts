import { AlertMessage } from '@/foundation/constants/alertMessages';
import { createListeners } from '../listeners';
import { showSnackbar } from './messages';
import type { Until } from './messageStore';
import { isOffline, onOfflineChange } from './offline';

/** What to tell the shopper about a failure: the server's own text, if it sent one. */
export const failureText = (reason?: string) =>
  reason ?? (isOffline() ? AlertMessage.Offline : AlertMessage.ServiceOff);

const failures = createListeners();

/** Calls back when the shopper is told that something has failed. Returns the way to stop listening. */
export const onFailureShown = failures.subscribe;

interface Failure {
  message: string;
  /** What has failed. */
  request?: string;
}

let latest: (Failure & { isLoad: boolean; end: () => void }) | undefined;
/** A change that has failed in a tunnel, where the offline sheet covers the page. */
let unread: Failure | undefined;

onOfflineChange(() => {
  if (isOffline()) return void (unread = latest?.request && !latest.isLoad ? latest : undefined);
  if (!unread) return;
  const { message, request } = unread;
  const isVague = message === AlertMessage.Offline || message === AlertMessage.ServiceOff;
  unread = undefined;
  showFailure(isVague ? AlertMessage.ChangeLost : message, request);
});

/**
 * With the `request` that has failed, the message ends once that is sent again. Nobody has asked for a load
 * that a page repeats by itself, so its failure replaces no other.
 */
export function showFailure(message: string = failureText(), request?: string, isLoad = false) {
  if (isLoad && (latest || isOffline())) return;
  // The offline sheet explains every failure, but not that a change was lost.
  if (isOffline()) return void (unread = request ? { message, request } : unread);
  const until: Until = (end) => {
    const own = { message, request, isLoad, end };
    latest = own;
    return () => {
      if (latest === own) latest = undefined;
    };
  };
  showSnackbar(message, { length: 'long', until, isOfChange: request !== undefined && !isLoad });
  failures.notify();
}

/** An apology must not stand beside the outcome of the next try. */
export function endFailureOf(request: string) {
  if (latest?.request === request) latest.end();
  if (unread?.request === request) unread = undefined;
}
