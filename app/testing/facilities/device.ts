/* Fakes of the phone and its services, which tests can set up. */
import { note } from '@/platform/journal';

export const DEVICE_ID = 'test-device';

let allowsNotifications = true;

export const notificationsSdk = {
  async requestPermissionsAsync() {
    note('notifications', 'askToPostNotifications');
    return { granted: allowsNotifications };
  },
};

export function answerNotificationRequest(isGranted: boolean) {
  allowsNotifications = isGranted;
}

export function setRemoteFlags(flags: Record<string, boolean>) {
  globalThis.marvixRemoteFlags = flags;
}
