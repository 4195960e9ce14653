import { useRoute } from '@react-navigation/native';
import { useRef, useState, type ComponentRef } from 'react';
import { useWindowDimensions, type ViewInstance } from 'react-native';
import type { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { useOnAir } from '@/features/onAir/useOnAir';
import { trackISAction } from '@/foundation/analytics/insiderEvents';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { AppConfiguration } from '@/foundation/configuration';
import { APPISValues } from '@/foundation/constants/analyticsNames';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';

const WEB_PAGE = `${AppConfiguration.deepLinkBseUrl}/livetv`;

export function useLiveTvPage() {
  const endTrace = useScreenTrace('WatchTvPage');
  const onAir = useOnAir('LIVETV', endTrace);
  const { reportPageView } = useCampaigns();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isTab = useRoute().name === 'LiveTVShow';

  useOnFocus(() => {
    void reportPageView({ type: 'OTHER', data: [], url: WEB_PAGE });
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
  const scrollView = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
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
