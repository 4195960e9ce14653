import { AlertMessage } from '@/foundation/constants/alertMessages';
import { errorMessage, showToastmessage } from '@/foundation/messages/messages';
import type { Rejection } from '@/state/actionRecords';
import { plainText, serverMessage, textInTransportFailure } from './rejection';

/** Shows the shopper that a request failed. */
export type Notice = (rejection: Rejection) => void;

const errorToast = (text: string = AlertMessage.ServiceOff) => showToastmessage('error', text);

const snackbarAfter =
  (delayMs: number): Notice =>
  (rejection) =>
    setTimeout(() => errorMessage(rejection), delayMs);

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
