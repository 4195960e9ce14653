/*
 * Loads the notification settings and changes them one at a time. The list and both kinds of
 * change share a queue and a success handler, so each usable response replaces what is shown.
 * `toggle` brackets its work with `changingIds`, and reloads the list if the change did not
 * succeed.
 */
import { useEffect, useState } from 'react';
import { showFailure } from '@/foundation/messages/failures';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { ApiResponse } from '@/foundation/records/common';
import type { NotificationGroup, NotificationSetting } from '@/foundation/records/profile';
import { getDeviceId } from '@/platform/device';
import {
  DisableNotificationAction,
  EnableNotificationAction,
  GetNotificationListAction,
} from '@/state/actions/account';
import { useRequest } from '@/state/useRequest';
import { type NotificationSection, withGroups } from './notificationSections';

/** Every response carries the whole list, so they must arrive in the order of their requests. */
const queue = 'notifications';

export function useNotifications() {
  const [sections, setSections] = useState<NotificationSection[]>();
  const [changingIds, setChangingIds] = useState<NotificationSetting['id'][]>([]);

  function onSuccess({ result }: { result: ApiResponse<NotificationGroup[]> }) {
    // Without a list the sections stay as they are. If there are none yet, `hasFailed` becomes
    // true and the page offers a retry.
    if (!Array.isArray(result.data)) return;
    // The updater merges into the newest sections, and on the first response `undefined` makes
    // `withGroups` start from its empty ones.
    setSections((shown) => withGroups(result.data, shown));
  }

  const list = useRequest(GetNotificationListAction, { queue, onSuccess });
  const enable = useRequest(EnableNotificationAction, { queue, onSuccess });
  const disable = useRequest(DisableNotificationAction, { queue, onSuccess });

  const { send: load } = list;
  useEffect(() => void load(), [load]);
  useOnWake(() => void load());

  async function toggle({ id, isEnabled }: NotificationSetting) {
    setChangingIds((ids) => [...ids, id]);
    // A rejected lookup is treated like an empty id: nothing is sent, and a message is shown.
    const deviceId = await getDeviceId().catch(() => '');
    if (deviceId) {
      const { kind } = await (isEnabled ? disable : enable).send({ deviceId, id });
      // The change may or may not have been made, so the list is asked for, and the switch stays
      // disabled meanwhile.
      if (kind === 'refused' || kind === 'failure') await load();
    } else showFailure();
    setChangingIds((ids) => ids.filter((other) => other !== id));
  }

  const hasResponded = list.result !== undefined || list.failure !== undefined;
  return {
    sections,
    hasFailed: !sections && hasResponded && !list.pending,
    reload: () => void load(),
    changingIds,
    toggle: (item: NotificationSetting) => void toggle(item),
  };
}
