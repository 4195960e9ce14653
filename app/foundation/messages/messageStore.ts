import { useSyncExternalStore } from 'react';
import { AlertMessage } from '../constants/alertMessages';
import { createListeners } from '../listeners';
import { navigationRef } from '../navigation/navigationService';
import type { LoginParams } from '../navigation/params/signIn';
import { NOTICED_MS } from '../reactionTimes';
import { isAway, onReturn } from '../timeInView';
import { isOffline, onOfflineChange } from './offline';

export type ToastPosition = 'bottom' | 'center';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

interface Passing {
  text: string;
  /** The page has a screen reader say the same. */
  isSilent?: boolean;
}

type Message =
  | ({ form: 'plainToast'; position: ToastPosition } & Passing)
  | ({ form: 'snackbar'; maxLines: number; isImportant?: boolean; isOfChange?: boolean } & Passing)
  | { form: 'alert'; title: string; text: string; buttons: AlertButton[] };

type MessageForm = Message['form'];

export type ShownMessage<Form extends MessageForm = MessageForm> = Extract<
  Message,
  { form: Form }
> & { id: number };

/** An action that shows a message and closes its page takes no longer than this. */
const OWN_ACTION_MS = 300;

/** Calls `end` once a message is no longer true, unless the function that it returns is called first. */
export type Until = (end: () => void) => () => void;

let shown: readonly ShownMessage[] = [];
let lastId = 0;
let lastPage: string | undefined;
const cleanups = new Map<number, () => void>();
/** The messages that leave with the page in front. */
const ofPage = new Set<number>();
const listeners = createListeners();

function publish(messages: readonly ShownMessage[]) {
  for (const [id, cleanUp] of cleanups) {
    if (messages.some((message) => message.id === id)) continue;
    cleanUp();
    cleanups.delete(id);
  }
  shown = messages;
  listeners.notify();
}

const isImportant = (message: Message) =>
  message.form === 'snackbar' && message.isImportant === true;

const routeInFront = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** The sign-in page has this text in its heading. A snackbar would cover its form. */
function isSaidByPage({ text }: Message) {
  const params: LoginParams | undefined = routeInFront()?.params;
  return text === AlertMessage.SignedOut && params?.sessionEnded === 'customer';
}

/**
 * Nobody reads a phone that is put away, so the time starts again when the app is back in front. What became
 * of an order is still there after a tunnel, too.
 */
function whenSeenFor(message: Message, milliseconds: number, end: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  const isUnseen = () => isAway() || (isImportant(message) && isOffline());
  function restart() {
    clearTimeout(timer);
    timer = setTimeout(() => isUnseen() || end(), milliseconds);
  }
  restart();
  const stops = [onReturn(restart), isImportant(message) && onOfflineChange(restart)];
  return () => {
    clearTimeout(timer);
    stops.forEach((stop) => stop && stop());
  };
}

export const shownMessages = () => shown;

/** Shows a message for a while. It replaces one of its form, unless that is more important. */
export function flashMessage(message: Message, milliseconds: number, until?: Until) {
  const isSaid = shown.some((other) => isImportant(other) && other.text === message.text);
  if ((isSaid && !isImportant(message)) || isSaidByPage(message)) return;
  const isReplaced = (other: Message) =>
    other.form === message.form && (isImportant(message) || !isImportant(other));
  const id = ++lastId;
  const end = () => dismissMessage(id);
  const stopTimer = whenSeenFor(message, milliseconds, end);
  // A timer waits, as the next page does, while a slow phone renders that page.
  const isOfChange = message.form === 'snackbar' && message.isOfChange;
  const joiningPage = setTimeout(() => ofPage.add(id), isOfChange ? NOTICED_MS : OWN_ACTION_MS);
  const stopWatching = until?.(end);
  cleanups.set(id, () => {
    stopTimer();
    clearTimeout(joiningPage);
    ofPage.delete(id);
    stopWatching?.();
  });
  publish([...shown.filter((other) => !isReplaced(other)), { ...message, id }]);
}

/** After each navigation: a message leaves with its page, unless its own action closed that page. */
export function dismissMessagesOfLastPage() {
  const page = routeInFront()?.key;
  if (page === lastPage) return;
  lastPage = page;
  const stays = (message: ShownMessage) => isImportant(message) || !ofPage.has(message.id);
  if (!shown.every(stays)) publish(shown.filter(stays));
}

/** Shows a message until it is dismissed, once those of its form before it have been. */
export function queueMessage(message: Message) {
  publish([...shown, { ...message, id: ++lastId }]);
}

export function dismissMessage(id: number) {
  publish(shown.filter((message) => message.id !== id));
}

export function dismissAllMessages() {
  publish([]);
}

export const useShownMessages = () => useSyncExternalStore(listeners.subscribe, shownMessages);

/** The message of this form that is on show. */
export function useShownMessage<Form extends MessageForm>(form: Form) {
  return useSyncExternalStore(listeners.subscribe, () =>
    shown.find((message): message is ShownMessage & ShownMessage<Form> => message.form === form),
  );
}
