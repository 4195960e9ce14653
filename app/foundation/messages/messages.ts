import {
  dismissMessage,
  flashMessage,
  shownMessages,
  type ToastPosition,
  type Until,
} from './messageStore';

export type MessageLength = 'short' | 'long';

export interface Lasting {
  length?: MessageLength;
  /** For a message that can become wrong while it shows. */
  until?: Until;
  /** The page has a screen reader say the same. */
  isSilent?: boolean;
}

interface SnackbarOptions extends Lasting {
  maxLines?: number;
  /** A change has failed, which matters on the next page, too, until it can have been read. */
  isOfChange?: boolean;
}

const plainToastMs = { short: 2000, long: 3500 };
const snackbarMs = { short: 3000, long: 5000 };
const PURCHASE_MS = 10_000;

export function showPlainToast(
  text: string,
  {
    length = 'short',
    position = 'bottom',
    until,
    isSilent,
  }: Lasting & { position?: ToastPosition } = {},
) {
  flashMessage({ form: 'plainToast', text, position, isSilent }, plainToastMs[length], until);
}

export function showSnackbar(
  text: string,
  { length = 'short', maxLines = 3, until, ...rest }: SnackbarOptions = {},
) {
  flashMessage({ form: 'snackbar', text, maxLines, ...rest }, snackbarMs[length], until);
}

/** For the outcome of an order. It follows the shopper from page to page. */
export function showPurchaseMessage(text: string, until?: Until) {
  flashMessage({ form: 'snackbar', text, maxLines: 8, isImportant: true }, PURCHASE_MS, until);
}

function hide(isImportant: boolean) {
  const snackbar = shownMessages().find(
    (message) => message.form === 'snackbar' && Boolean(message.isImportant) === isImportant,
  );
  if (snackbar) dismissMessage(snackbar.id);
}

/** Leaves the outcome of an order on show. */
export const hideSnackbar = () => hide(false);

export const hidePurchaseMessage = () => hide(true);
