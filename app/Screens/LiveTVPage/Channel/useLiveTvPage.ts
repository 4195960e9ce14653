/*
 * Gathers the state behind the Live TV page: what is on air, with the callback that ends the
 * screen trace handed along, and the flag for a running refresh. The page view is reported by
 * path, and a separate event goes out on focus.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { usePageView } from '@/components/personalisation/usePageView';
import { useOnAir } from '@/features/onAir/useOnAir';
import { trackISAction } from '@/foundation/analytics/insiderEvents';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { APPISValues } from '@/foundation/constants/analyticsNames';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';

export function useLiveTvPage() {
  const endTrace = useScreenTrace('WatchTvPage');
  const onAir = useOnAir('LIVETV', endTrace);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isTab = useRoute().name === 'LiveTVShow';

  usePageView('/livetv');
  useOnFocus(() => {
    trackISAction(APPISValues.viewedLiveTVPage);
  });

  // The flag spans the whole reload and falls when its promise resolves.
  function refresh() {
    setIsRefreshing(true);
    void onAir.reload().then(() => setIsRefreshing(false));
  }

  return { onAir, isRefreshing, refresh, isTab };
}
