import { queueMessage, type AlertButton } from '@/foundation/messages/messageStore';

/** A browser's own dialogs cannot name their buttons, so the app draws the alert. */
export function showAlert(title: string, text = '', buttons: AlertButton[] = [{ text: 'OK' }]) {
  queueMessage({ form: 'alert', title, text, buttons });
}
