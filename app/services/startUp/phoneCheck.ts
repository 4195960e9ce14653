import { isAndroid } from '@/platform/device';
import { marketingCloud } from '@/platform/marketingCloud';
import { getNetworkState } from '@/platform/network';
import { askToPostNotifications } from '@/platform/notifications';

export const checkNetworkState = getNetworkState;

/** Android only. A grant turns push messages on; the start goes on whatever happens. */
export async function requestNotificationPermission() {
  if (!isAndroid) return;
  try {
    if (!(await askToPostNotifications())) return;
    marketingCloud.enablePush();
    await marketingCloud.isPushEnabled();
    await marketingCloud.getSystemToken();
  } catch {}
}
