import { AlertMessage } from '@/foundation/constants/alertMessages';
import { ResultCode } from '@/foundation/resultEnvelope';
import { showAlert } from '@/platform/alert';
import { readText } from '../text';
import {
  dismissMessage,
  flashMessage,
  shownMessages,
  type ToastKind,
  type ToastPosition,
} from './messageStore';

export type MessageLength = 'short' | 'long';

const TOAST_MS = 5000;
const ALERT_DELAY_MS = 3000;
const plainToastMs = { short: 2000, long: 3500 };
const snackbarMs = { short: 3000, long: 5000 };

/** A toast headed by its kind, such as "ERROR". */
export function showToastmessage(kind: ToastKind, text: string) {
  flashMessage({ form: 'toast', kind, title: kind.toUpperCase(), text }, TOAST_MS);
}

export function showPlainToast(
  text: string,
  {
    length = 'short',
    position = 'bottom',
  }: { length?: MessageLength; position?: ToastPosition } = {},
) {
  flashMessage({ form: 'plainToast', text, position }, plainToastMs[length]);
}

export function showSnackbar(
  text: string,
  { length = 'short', maxLines = 3 }: { length?: MessageLength; maxLines?: number } = {},
) {
  flashMessage({ form: 'snackbar', text, maxLines }, snackbarMs[length]);
}

export function hideSnackbar() {
  const snackbar = shownMessages().find(({ form }) => form === 'snackbar');
  if (snackbar) dismissMessage(snackbar.id);
}

export function alertShowMessage(title = 'Message', message = '') {
  setTimeout(() => showAlert(title, message), ALERT_DELAY_MS);
}

/** Tells the shopper about whatever a request failed with: an envelope, or anything else. */
export function errorMessage(failure?: unknown) {
  const text = failureText(failure);
  if (text === undefined) showSnackbar(AlertMessage.ServiceOff);
  else showSnackbar(text, { length: 'long' });
}

const member = (value: unknown, name: string): unknown => Object(value)[name];
function failureText(failure: unknown): string | undefined {
  const error = member(failure, 'error');
  switch (member(failure, 'status')) {
    case ResultCode.refused:
    case ResultCode.serverError:
    case ResultCode.forbidden:
      return readText(member(member(error, 'data'), 'message')) ?? 'Something Went Wrong';
    case ResultCode.failed:
    case ResultCode.noResponse:
    case ResultCode.unauthorized:
    case ResultCode.tooManyRequests:
      return readText(member(error, 'message') ?? error);
    default:
      return undefined;
  }
}
