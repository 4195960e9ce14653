import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useWindowDimensions, type ViewInstance } from 'react-native';
import type { ScreenScroller } from '@/components/basics/Screen';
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

  function refresh() {
    setIsRefreshing(true);
    void onAir.reload().then(() => setIsRefreshing(false));
  }

  return { onAir, isRefreshing, refresh, isTab };
}

/** The buy buttons are always in view; a press brings the pickers and the price there too. */
export function useScrollToPurchase() {
  const scrollView = useRef<ScreenScroller>(null);
  const content = useRef<ViewInstance>(null);
  const purchaseBlock = useRef<ViewInstance>(null);
  const { height } = useWindowDimensions();

  function scrollToPurchase() {
    if (!content.current) return;
    purchaseBlock.current?.measureLayout(content.current, (_, top) =>
      scrollView.current?.scrollTo({ y: Math.max(top - height / 3, 0), animated: true }),
    );
  }

  return { scrollView, content, purchaseBlock, scrollToPurchase };
}
