import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showSnackbar } from './messages';

let isOffline = false;

/** While the offline sheet is up, it explains every failure in place of the snackbars. */
export function setOffline(offline: boolean) {
  isOffline = offline;
}

/** What to tell the shopper about a failure: the server's own text, if it sent one. */
export const failureText = (reason?: string) =>
  reason ?? (isOffline ? AlertMessage.Offline : AlertMessage.ServiceOff);

export function showFailure(message: string = failureText()) {
  if (!isOffline) showSnackbar(message, { length: 'long' });
}
