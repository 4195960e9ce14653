import { note } from './journal';

/** No push service reaches the browser, so the shopper is not troubled. */
export async function askToPostNotifications() {
  note('notifications', 'askToPostNotifications');
  return false;
}
