import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { usePageView } from '@/components/personalisation/usePageView';
import { NOTHING_ON_AIR, useOnAir, type OnAir } from '@/features/onAir/useOnAir';
import { priceText } from '@/features/product/productFacts';
import { trackISAction } from '@/foundation/analytics/insiderEvents';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { APPISValues } from '@/foundation/constants/analyticsNames';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { joinPresent } from '@/foundation/text';

export function useLiveTvPage() {
  const endTrace = useScreenTrace('WatchTvPage');
  const onAir = useOnAir('LIVETV', endTrace);
  useNewsOfItem(onAir);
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

/** Only whoever has come to watch TV wants to hear it over what they are reading. */
function useNewsOfItem({ selection, phase }: OnAir) {
  const { itemId, name } = selection ?? {};
  const price = priceText(selection?.quote.price);
  const otherwise = phase === 'ready' ? NOTHING_ON_AIR : undefined;
  const news = name ? joinPresent([`Now on air: ${name}`, price], ', ') : otherwise;
  useSpokenChanges(news, { when: itemId ?? news });
  // Not the price alone: a payment sheet may be open for another item.
  useSpokenChanges(price && `On air: ${price}`, { about: itemId });
}
