import { Alert } from 'react-native';
import type { AlertButton } from '@/foundation/messages/messageStore';

export function showAlert(title: string, text = '', buttons: AlertButton[] = [{ text: 'OK' }]) {
  Alert.alert(title, text, buttons);
}
