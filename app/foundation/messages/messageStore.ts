import { useSyncExternalStore } from 'react';
import { AlertMessage } from '../constants/alertMessages';
import { createListeners } from '../listeners';
import { navigationRef } from '../navigation/navigationService';
import { endsCustomerSession } from '../navigation/params/signIn';

export type ToastKind = 'error' | 'success' | 'info';
export type ToastPosition = 'bottom' | 'center';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

type Message =
  | { form: 'toast'; kind: ToastKind; title: string; text: string }
  | { form: 'plainToast'; text: string; position: ToastPosition }
  | { form: 'snackbar'; text: string; maxLines: number; isImportant?: boolean }
  | { form: 'alert'; title: string; text: string; buttons: AlertButton[] };

type MessageForm = Message['form'];

export type ShownMessage<Form extends MessageForm = MessageForm> = Extract<
  Message,
  { form: Form }
> & { id: number };

/** A page that closes this soon after a message was closed by the action that showed it. */
const OWN_ACTION_MS = 300;

let shown: readonly ShownMessage[] = [];
let lastId = 0;
const timers = new Map<number, ReturnType<typeof setTimeout>[]>();
const pages = new Map<number, string | undefined>();
const listeners = createListeners();

function publish(messages: readonly ShownMessage[]) {
  for (const [id, running] of timers) {
    if (messages.some((message) => message.id === id)) continue;
    running.forEach(clearTimeout);
    timers.delete(id);
    pages.delete(id);
  }
  shown = messages;
  listeners.notify();
}

const isImportant = (message: Message) =>
  message.form === 'snackbar' && message.isImportant === true;

const routeInFront = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

const pageInFront = () => routeInFront()?.key;

/** The sign-in page says it itself, where a snackbar would cover the form. */
const isSaidByPage = ({ text }: Message) =>
  text === AlertMessage.SignedOut && endsCustomerSession(routeInFront()?.params);

export const shownMessages = () => shown;

/** Shows a message for a while. It replaces one of its form, unless that is more important. */
export function flashMessage(message: Message, milliseconds: number) {
  const isSaid = shown.some((other) => isImportant(other) && other.text === message.text);
  if ((isSaid && !isImportant(message)) || isSaidByPage(message)) return;
  const isReplaced = (other: Message) =>
    other.form === message.form && (isImportant(message) || !isImportant(other));
  const id = ++lastId;
  timers.set(id, [
    setTimeout(() => dismissMessage(id), milliseconds),
    setTimeout(() => pages.set(id, pageInFront()), OWN_ACTION_MS),
  ]);
  publish([...shown.filter((other) => !isReplaced(other)), { ...message, id }]);
}

/** Ends the messages that belong to a page which is no longer in front. */
export function dismissMessagesOfOtherPages() {
  const page = pageInFront();
  const isLeft = (message: ShownMessage) =>
    pages.has(message.id) && pages.get(message.id) !== page && !isImportant(message);
  if (shown.some(isLeft)) publish(shown.filter((message) => !isLeft(message)));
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
