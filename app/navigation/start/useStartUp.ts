import { useEffect, useEffectEvent, useState } from 'react';
import { AppConfiguration } from '@/foundation/configuration';
import type { Place } from '@/foundation/navigation/routes';
import { getAuthToken } from '@/foundation/storage/accessors';
import { connectRealtime } from '@/platform/realtime/realtime';
import { prefetchFeed } from '@/Screens/HomePage/prefetchFeed';
import { startGuestSession } from '@/services/session/signOut';
import { requestNotificationPermission } from '@/services/startUp/phoneCheck';
import { checkAndRefreshUser } from '@/services/startUp/sessionCheck';
import { DYCustomCodeAction } from '@/state/actions/personalisation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { startsAtHome } from './startsAtHome';
import { useConnection } from './useConnection';

/** How long the splash waits for the configuration. A later response is applied when it comes. */
const PATIENCE_MS = 4000;

/** The requests of the start, and whether the app has to go on waiting for them. */
export function useStartUp(startAt?: Place) {
  const dispatch = useAppDispatch();
  const configuration = useAppSelector((state) => state.CommonReducer.appUpdateAvailableData);
  const { isOnline, tryAgain } = useConnection({ onReturn: () => void repeatWhatFailed() });

  const [isWaiting, setIsWaiting] = useState(true);
  if (isWaiting && (configuration || !isOnline)) setIsWaiting(false);

  async function repeatWhatFailed() {
    if (!configuration) await checkAndRefreshUser();
    else if (!(await getAuthToken())) await startGuestSession();
  }

  const prefetchFirstPage = useEffectEvent(async () => {
    if (!startAt && (await startsAtHome())) await prefetchFeed();
  });

  useEffect(() => {
    const stopWaiting = () => setIsWaiting(false);
    const timer = setTimeout(stopWaiting, PATIENCE_MS);
    void requestNotificationPermission();
    checkAndRefreshUser({ alongside: () => prefetchFirstPage() }).then(stopWaiting, stopWaiting);
    // Requests no campaign, only the cookies of the response.
    void dispatch(DYCustomCodeAction({ selectors: [''], type: 'OTHER', data: [] }));
    return () => clearTimeout(timer);
  }, [dispatch]);

  useEffect(() => {
    if (isWaiting) return;
    connectRealtime(configuration?.data?.pubnubSubscribeKey || AppConfiguration.pubNubSubKey);
  }, [isWaiting, configuration]);

  return { isWaiting, configuration, isOnline, tryAgain };
}
