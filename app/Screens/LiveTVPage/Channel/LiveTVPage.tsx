/*
 * Puts the live TV page together: the player, the item on air, a message to the host and the items
 * that were on recently. `useLiveTvPage` supplies the state, and most of the layout depends on
 * whether it holds a `selection`. Without one, the footer and the message field are left out and
 * `NoItem` stands in for the card. Scrolling decides whether the footer repeats the item and its
 * price, and a press on the buy buttons scrolls back to the card. The purchase and the guest's
 * contact continue in sheets beside the sections.
 */
import { useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { useScrollToView } from '@/components/basics/useScrollToView';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { Picture } from '@/components/media/Picture';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { FastBuySheets } from '@/features/fastBuy/FastBuySheets';
import { LiveTvPlayerModal } from '@/features/onAir/LiveTvPlayerModal';
import { BuyButtons, Fading, NoItem } from '@/features/onAir/onAirParts';
import type { Selection } from '@/features/onAir/useOnAir';
import { priceText } from '@/features/product/productFacts';
import { useIsScrolledPast } from '@/foundation/hooks/useIsScrolledPast';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { joinPresent } from '@/foundation/text';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { LiveTVRecentlyOnAirWidget } from '../RecentlyOnAir/LiveTVRecentlyOnAirWidget';
import { GuestSheet, MessageField } from './messageToHost/MessageToHost';
import { useMessageToHost } from './messageToHost/useMessageToHost';
import { OnAirSection } from './OnAirSection';
import { useLiveTvPage } from './useLiveTvPage';

export function LiveTVPage({ params }: ScreenProps<'LiveTVShow'>) {
  const { liveTV } = useLocalization().localize;
  const { onAir, isRefreshing, refresh, isTab } = useLiveTvPage();
  // `content` is shared: scrolling to the purchase block and telling whether the price is out of
  // view both start from this one view, so the ref has to stay on the view that wraps all
  // sections.
  const { scroller, content, target: purchaseBlock, scrollToView } = useScrollToView();
  const price = useIsScrolledPast(content);
  const message = useMessageToHost(params);
  // This is the shopper's wish, not what is shown. It is kept when the item ends, so the player
  // comes back in between, and the next item opens in product view again.
  const [wantsProductView, setWantsProductView] = useState(false);
  const { selection } = onAir;
  // The switch goes with the item, and without it there would be no way back to the player.
  const isProductView = wantsProductView && selection !== undefined;

  // Handed to the switch in `OnAirSection`. The jump is made without animation, so the page is at
  // its top straight away.
  function switchView(toProduct: boolean) {
    setWantsProductView(toProduct);
    // Without the player's height, the switch would be scrolled out of view.
    scroller.current?.scrollTo({ y: 0, animated: false });
  }

  // As a tab, the page has nothing to go back to, so the back button appears only when it was
  // opened in another way.
  const header = (
    <>
      <PromotionalBarWidget />
      <MenuHeader back={!isTab} title={liveTV.liveTV} search wishlist cart />
    </>
  );

  // Without an item this is undefined, and the screen gets no footer. While the record loads, the
  // line above the buttons is faded and loses its price, but the buttons stay where they are.
  const footer = selection && (
    <>
      {price.isPast && (
        <Fading isStale={onAir.phase === 'loading'}>
          <ItemLine selection={selection} isStale={onAir.phase === 'loading'} />
        </Fading>
      )}
      {/* Always in view; a press brings the pickers and the price there too. */}
      <BuyButtons onAir={onAir} onPress={scrollToView} />
    </>
  );

  // The player is unmounted in product view, not just hidden, so no video runs behind it.
  // `collapsable={false}` matters on Android, where a view that only groups others can be dropped
  // from the native tree, and `content` could then not be measured.
  return (
    <Screen
      scroll
      scrollRef={scroller}
      onScroll={price.onScroll}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      aboveTabs={isTab}
      header={header}
      footer={footer}
    >
      <View
        ref={content}
        collapsable={false}
        style={[styles.sections, isProductView && styles.withoutPlayer]}
      >
        {!isProductView && (
          <View style={styles.stage}>
            <View style={styles.player}>
              <LiveTvPlayerModal />
            </View>
          </View>
        )}
        {selection ? (
          <>
            <OnAirSection
              selection={selection}
              isStale={onAir.phase === 'loading'}
              isProductView={isProductView}
              priceLine={price.edge}
              purchaseBlock={purchaseBlock}
              onSwitchView={switchView}
            />
            <MessageField message={message} />
          </>
        ) : (
          <NoItem onAir={onAir} />
        )}
        <LiveTVRecentlyOnAirWidget filter={params.filter} itemOnAir={selection?.itemId} />
      </View>
      <FastBuySheets {...onAir.fastBuy} />
      <GuestSheet message={message} />
    </Screen>
  );
}

/** What the buy buttons buy, once the card with its price is scrolled out of view. */
function ItemLine({ selection, isStale }: { selection: Selection; isStale: boolean }) {
  // While a reload is under way, the price may belong to the item before, so it is left out
  // instead of shown faded. A known price of 19.99 reads "Now $19.99".
  const price = isStale ? undefined : priceText(selection.quote.price);
  return (
    <View style={styles.itemLine}>
      <Picture uri={selection.shown.pictures[0]} width={32} radius={radius.sm} />
      <View style={styles.liveDot} />
      <Text variant="captionStrong" numberOfLines={1} style={styles.itemName}>
        {joinPresent(['On air', selection.name], ': ')}
      </Text>
      {price && <Text variant="captionStrong" tone="danger" tabular>{`Now ${price}`}</Text>}
    </View>
  );
}

/**
 * `withoutPlayer` gives back at the top exactly what the negative `marginTop` of `sections` takes
 * away, since product view has no picture that should touch the edge.
 */
const styles = StyleSheet.create({
  // The player reaches the edges, so each section brings its own margins.
  sections: { gap: space.lg, marginTop: -space.lg, marginHorizontal: -space.lg },
  withoutPlayer: { paddingTop: space.lg },
  stage: { alignItems: 'center', backgroundColor: color.stage },
  // Any wider, and it would push the item on air out of a laptop's window.
  player: { width: '100%', maxWidth: size.column },
  itemLine: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  liveDot: { width: 8, height: 8, borderRadius: radius.pill, backgroundColor: color.danger },
  itemName: { flex: 1 },
});
