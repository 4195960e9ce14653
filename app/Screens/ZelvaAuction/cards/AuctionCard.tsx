import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemGroup } from '@/components/basics/ItemGroup';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { Picture } from '@/components/media/Picture';
import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';
import { ProductFlag } from '@/features/product/ProductFlag';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { showAmount } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { HEARD_MS } from '@/foundation/reactionTimes';
import type { AuctionItem } from '@/foundation/records/auction';
import { color, radius, space } from '@/foundation/theme/tokens';
import { payDeadlineOf, sizeOf } from '../auctionFacts';
import { BidNowMaxBid } from '../bidding/BidNowMaxBid';
import type { Lot } from '../bidding/bidRules';
import { ClosedLabel, LoginBidComponent, PayNowButtonComponent } from '../bidding/bottomControls';
import { concernsViewer, spokenStanding } from '../live/standing';
import { useIsTimeUp } from '../live/timeLeft';
import { useAuctionReload } from '../live/useAuctionReload';
import { useLoadedRecord } from '../live/useLiveAuctions';
import { useCardActions } from './cardActions';
import type { LiveCard } from './useAuctionCard';

export const PICTURE_WIDTH = 96;

interface AuctionCardProps {
  card: LiveCard;
  /** Beside the picture, under the title. */
  children: ReactNode;
  /** Across the whole card, above its bottom control. */
  summary?: ReactNode;
}

const pictureOf = ({ images }: AuctionItem) =>
  Array.isArray(images) ? images[0] : images?.swatch?.[0]?.url;

/** What every auction card has: picture, "Quick View", title, and the control that its state calls for. */
export function AuctionCard({ card, children, summary }: AuctionCardProps) {
  const { item, lot, standing, state } = card;
  const { viewer, openQuickView, quickViewId } = useCardActions();
  const isSpoken = concernsViewer(state, standing);
  const news = spokenStanding(state, standing);
  // The quick view speaks for itself.
  const isHeard = isSpoken && news && quickViewId !== lot.auctionId;
  // The viewer's first bid is news, too. The amount comes first, for whoever has to answer it.
  useSpokenChanges(isHeard ? `${news}, ${item.name}` : undefined, {
    when: isSpoken ? news : 'no bid yet',
    about: `${viewer} ${lot.auctionId}`,
  });
  const { push } = useAuctionNavigation();
  const openDetail = () => push('ZAAuctionsPDP', { auctionZAId: lot.auctionId, isGoBack: true });

  return (
    <ItemGroup name={item.name} style={styles.card}>
      <View style={styles.top}>
        <View style={styles.pictureColumn}>
          <Touchable aria-hidden tabIndex={-1} feedback="sink" onPress={openDetail}>
            <Picture uri={pictureOf(item)} width={PICTURE_WIDTH} radius={radius.lg}>
              <ProductFlag product={item} />
            </Picture>
          </Touchable>
          <Button
            title="Quick View"
            variant="quiet"
            size="small"
            onPress={() => openQuickView(lot.auctionId)}
          />
        </View>
        <View style={styles.textColumn}>
          <TitleEstimateComponet item={item} onPress={openDetail} />
          {children}
        </View>
      </View>
      {summary}
      <BottomStatus card={card} isSpoken={isSpoken} />
    </ItemGroup>
  );
}

function TitleEstimateComponet(props: { item: AuctionItem; onPress: () => void }) {
  const { item, onPress } = props;
  const estimate = showAmount(item.price?.original);
  const size = sizeOf(item)?.slice(0, 4).trim();
  return (
    <View>
      <Touchable role="link" hitSlop={space.md} onPress={onPress}>
        <Text numberOfLines={3}>{item.name}</Text>
      </Touchable>
      <View style={styles.estimate}>
        {estimate ? (
          <Text variant="caption" tone="secondary">{`Est. Ret. Val: ${estimate}`}</Text>
        ) : null}
        {size ? <Text variant="caption" tone="secondary">{`(Size: ${size})`}</Text> : null}
      </View>
    </View>
  );
}

function BottomStatus({ card, isSpoken }: { card: LiveCard; isSpoken: boolean }) {
  const { state, standing, lot, isRunning } = card;
  const { viewer, placeBid, enteredAmounts } = useCardActions();
  const { navigate } = useNavigate();

  if (isRunning && viewer === undefined) {
    return <LoginBidComponent onPressLogin={() => navigate('Login')} />;
  }
  if (isRunning) {
    return (
      <BidNowMaxBid
        lot={lot}
        standing={standing}
        enteredAmounts={enteredAmounts}
        heardAfterMs={isSpoken ? HEARD_MS : undefined}
        onBid={placeBid}
      />
    );
  }
  if (state === 'won') return <WonStatus key={lot.auctionId} lot={lot} />;
  if (state === 'sold') return <ClosedLabel text="Auction Sold!" />;
  return <ClosedLabel text={state === 'closed' ? 'Auction Closed' : 'Auction Ended'} />;
}

/** Rows don't tell whether a win has been paid. */
function WonStatus({ lot: { auctionId, sku } }: { lot: Lot }) {
  const { requestedAt } = useCardActions();
  const { payFor } = useAuctionNavigation();
  const record = useLoadedRecord(auctionId)?.data;
  const reload = useAuctionReload();
  const [hasAsked, setHasAsked] = useState(false);
  useEffect(() => {
    void reload(auctionId).then(() => setHasAsked(true));
  }, [auctionId, reload, requestedAt]);

  const deadline = payDeadlineOf(record);
  const hasExpired = useIsTimeUp(deadline);
  // An older record can be from before the end.
  const isKnown = Boolean(record?.auction?.winner);
  if (hasExpired) return <ClosedLabel text="Expired!" />;
  if (isKnown && deadline === undefined) return <ClosedLabel text="Auction Ended" />;
  return <PayNowButtonComponent busy={!isKnown && !hasAsked} onPressPayNow={() => payFor(sku)} />;
}

const styles = StyleSheet.create({
  // Cards side by side grow to one height, so that their controls line up.
  card: {
    flexGrow: 1,
    gap: space.sm,
    paddingHorizontal: space.lg,
    // So that the first card's bid controls fit on a small screen.
    paddingVertical: space.sm,
    borderBottomWidth: 1,
    borderBottomColor: color.line,
    backgroundColor: color.surface,
  },
  top: { flexGrow: 1, flexDirection: 'row', gap: space.md },
  pictureColumn: { alignSelf: 'flex-start', gap: space.xs, width: PICTURE_WIDTH },
  textColumn: { flex: 1, gap: space.xs },
  estimate: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.sm },
});
