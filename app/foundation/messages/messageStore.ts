import { useSyncExternalStore } from 'react';
import { createListeners } from '../listeners';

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
  | { form: 'snackbar'; text: string; maxLines: number }
  | { form: 'alert'; title: string; text: string; buttons: AlertButton[] };

type MessageForm = Message['form'];

export type ShownMessage<Form extends MessageForm = MessageForm> = Extract<
  Message,
  { form: Form }
> & { id: number };

let shown: readonly ShownMessage[] = [];
let lastId = 0;
const timers = new Map<number, ReturnType<typeof setTimeout>>();
const listeners = createListeners();

function publish(messages: readonly ShownMessage[]) {
  for (const [id, timer] of timers) {
    if (messages.some((message) => message.id === id)) continue;
    clearTimeout(timer);
    timers.delete(id);
  }
  shown = messages;
  listeners.notify();
}

export const shownMessages = () => shown;

/** Shows a message for a while, in place of the one of the same form. */
export function flashMessage(message: Message, milliseconds: number) {
  const id = ++lastId;
  timers.set(
    id,
    setTimeout(() => dismissMessage(id), milliseconds),
  );
  publish([...shown.filter(({ form }) => form !== message.form), { ...message, id }]);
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

/** The message of this form that is on show. */
export function useShownMessage<Form extends MessageForm>(form: Form) {
  return useSyncExternalStore(listeners.subscribe, () =>
    shown.find((message): message is ShownMessage & ShownMessage<Form> => message.form === form),
  );
}
