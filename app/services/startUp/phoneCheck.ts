import { isAndroid } from '@/platform/device';
import { marketingCloud } from '@/platform/marketingCloud';
import { getNetworkState } from '@/platform/network';
import { askToPostNotifications } from '@/platform/notifications';

export const checkNetworkState = getNetworkState;

/**
 * Android only. Granting the permission enables push messages, which only the marketing cloud sends.
 * Start-up continues either way.
 */
export async function requestNotificationPermission() {
  if (!isAndroid || !marketingCloud) return;
  try {
    if (!(await askToPostNotifications())) return;
    marketingCloud.enablePush();
    await marketingCloud.isPushEnabled();
    await marketingCloud.getSystemToken();
  } catch {}
}
