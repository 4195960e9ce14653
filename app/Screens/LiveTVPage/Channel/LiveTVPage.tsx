import { useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { FastBuySheets } from '@/features/fastBuy/FastBuySheets';
import { LiveTvPlayerModal } from '@/features/onAir/LiveTvPlayerModal';
import { BuyButtons, NoItem } from '@/features/onAir/onAirParts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { joinPresent } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { LiveTVRecentlyOnAirWidget } from '../RecentlyOnAir/LiveTVRecentlyOnAirWidget';
import { GuestSheet, MessageField } from './messageToHost/MessageToHost';
import { useMessageToHost } from './messageToHost/useMessageToHost';
import { OnAirSection } from './OnAirSection';
import { useLiveTvPage, useScrollToPurchase } from './useLiveTvPage';

export function LiveTVPage({ params }: ScreenProps<'LiveTVShow'>) {
  const { liveTV } = useLocalization().localize;
  const { onAir, isRefreshing, refresh, isTab } = useLiveTvPage();
  const { scrollView, content, purchaseBlock, scrollToPurchase } = useScrollToPurchase();
  const message = useMessageToHost(params);
  const [wantsProductView, setWantsProductView] = useState(false);
  const { selection } = onAir;
  // The switch goes with the item, and without it there would be no way back to the player.
  const isProductView = wantsProductView && selection !== undefined;

  const header = (
    <>
      <PromotionalBarWidget />
      <MenuHeader title={liveTV.liveTV} search wishlist cart />
    </>
  );

  // The buttons name their item: the recently-on-air cards scroll past right above them.
  const footer = selection && (
    <>
      <Text variant="captionStrong" numberOfLines={1}>
        {joinPresent(['On air', selection.shown.product.name], ': ')}
      </Text>
      <BuyButtons onAir={onAir} onPress={scrollToPurchase} />
    </>
  );

  return (
    <Screen
      scroll
      scrollRef={scrollView}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      aboveTabs={isTab}
      header={header}
      footer={footer}
    >
      <View ref={content} collapsable={false} style={styles.sections}>
        {!isProductView && <LiveTvPlayerModal />}
        {selection ? (
          <>
            <OnAirSection
              selection={selection}
              isStale={onAir.phase === 'loading'}
              isProductView={isProductView}
              purchaseBlock={purchaseBlock}
              onSwitchView={setWantsProductView}
            />
            <MessageField message={message} />
          </>
        ) : (
          <NoItem onAir={onAir} />
        )}
        <LiveTVRecentlyOnAirWidget filter={params.filter} />
      </View>
      <FastBuySheets {...onAir.fastBuy} />
      <GuestSheet message={message} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  // The player reaches the edges, so each section brings its own margins.
  sections: { gap: space.lg, marginTop: -space.lg, marginHorizontal: -space.lg },
});
