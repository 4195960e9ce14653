import type { UpdateMaintenanceConfig } from '@/foundation/records/session';
import { checkIsVersionHigher } from '@/services/startUp/updateCheck';

type Installation = { version: string; isIOS: boolean };

/** Whether the store holds a newer version, and whether the shopper may go on without it. */
export function updateOnOffer(
  configuration: UpdateMaintenanceConfig | null | undefined,
  { version, isIOS }: Installation,
) {
  const newest = configuration?.data?.versionConfig?.[isIOS ? 'ipa' : 'apk'];
  if (!checkIsVersionHigher(newest?.currentVersion, version)) return undefined;
  return newest?.mustUpdate ? 'forced' : 'optional';
}
