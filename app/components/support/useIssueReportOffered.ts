import { useEffect, useState } from 'react';
import { APPFirebaseRemoteConfigNameKeys } from '@/foundation/constants/analyticsNames';
import { getRemoteFlag } from '@/platform/remoteConfig';

/** Whether to offer "Report an Issue": yes, until the retailer says no. Asks at each showing. */
export function useIssueReportOffered(isOnShow: boolean) {
  const [isHidden, setIsHidden] = useState(false);
  useEffect(() => {
    if (!isOnShow) return;
    void getRemoteFlag(APPFirebaseRemoteConfigNameKeys.isHotJarHidden).then(setIsHidden);
  }, [isOnShow]);
  return !isHidden;
}
