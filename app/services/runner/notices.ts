import { AlertMessage } from '@/foundation/constants/alertMessages';
import { errorMessage, showSnackbar, showToastmessage } from '@/foundation/messages/messages';
import type { Rejection } from '@/state/actionRecords';
import { plainText, serverMessage, textInTransportFailure } from './rejection';

/** Shows the shopper that a request failed. */
export type Notice = (rejection: Rejection) => void;

let isMuted = false;

/** While the offline sheet shows, it explains every failure. Purchases still report theirs. */
export function muteNotices(muted: boolean) {
  isMuted = muted;
}

function errorToast(text: string = AlertMessage.ServiceOff) {
  if (!isMuted) showToastmessage('error', text);
}

/** For a failure that no worker reports. */
export function failureSnackbar(text: string = AlertMessage.ServiceOff) {
  if (!isMuted) showSnackbar(text, { length: 'long' });
}

const snackbarAfter =
  (delayMs: number): Notice =>
  (rejection) =>
    setTimeout(() => isMuted || errorMessage(rejection), delayMs);

export const toast: Notice = (rejection) => errorToast(textInTransportFailure(rejection));
export const rawToast: Notice = (rejection) => errorToast(plainText(rejection));
/** Unlike `toast`, it also finds the server's text in an HTTP 400. */
export const serverToast: Notice = (rejection) => errorToast(serverMessage(rejection));
export const snackbar = snackbarAfter(100);
export const lateSnackbar = snackbarAfter(1000);

export const toastAndSnackbar: Notice = (rejection) => {
  snackbar(rejection);
  toast(rejection);
};

/** The screen shows the failure itself, or the shopper need not know. */
export const silent: Notice = () => {};
