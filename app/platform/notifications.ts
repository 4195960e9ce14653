import { requestPermissionsAsync } from 'expo-notifications';

/** Asks for the system's permission to post notifications, and says whether it is granted. */
export async function askToPostNotifications() {
  return (await requestPermissionsAsync()).granted;
}
