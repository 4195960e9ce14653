/* The pieces that auction cards are put together from. The cards decide which of them show. */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { showAmount } from '@/foundation/money';
import { countOf } from '@/foundation/text';
import { color, radius, space } from '@/foundation/theme/tokens';
import type { AuctionState, Standing } from '../live/standing';

type Price = Pick<Standing, 'currentBid' | 'bidCount'>;

function BidCount({ count }: { count: number }) {
  return <Text variant="caption" tone="secondary">{` (${countOf(count, 'Bid')})`}</Text>;
}

export function ProductPriceBidComponent({ currentBid, bidCount }: Price) {
  return (
    <Text variant="price" tabular>
      {showAmount(currentBid)}
      <BidCount count={bidCount} />
    </Text>
  );
}

const PILL_FILLS = { secondary: color.fill, success: color.successTint, danger: color.dangerTint };

function Pill(props: { text: string; tone: keyof typeof PILL_FILLS; icon?: IconName }) {
  const { text, tone, icon } = props;
  return (
    <View style={[styles.pill, { backgroundColor: PILL_FILLS[tone] }]}>
      {icon && <Icon name={icon} size={12} tone={tone} strokeWidth={2.2} />}
      <Text variant="captionStrong" tone={tone} numberOfLines={1} style={styles.shrinks}>
        {text}
      </Text>
    </View>
  );
}

export function NoBidderAvailable() {
  return <Pill text="No Bidder" tone="secondary" />;
}

export function UserWinningComponent() {
  return <Pill text="You are winning" tone="success" icon="trophy" />;
}

export function OtherWinningComponent({ userName }: { userName: string }) {
  return userName ? <Pill text={`${userName} is winning`} tone="secondary" icon="trophy" /> : null;
}

export const OUTBID = 'You’ve been outbid';

export function OutBidWatchListComponent() {
  return <Pill text={OUTBID} tone="danger" />;
}

export function NoBidComponent() {
  return (
    <Text variant="price" tone="secondary">
      No Bids!
    </Text>
  );
}

interface WinProps extends Price {
  title: string;
  tone: 'success' | 'secondary';
  priceLabel?: string;
}

function Win({ title, tone, priceLabel, currentBid, bidCount }: WinProps) {
  return (
    <View style={styles.win}>
      <Icon name="trophy" size={26} tone={tone === 'success' ? 'gold' : 'muted'} />
      <View style={styles.shrinks}>
        <Text variant="price" tone={tone} numberOfLines={1}>
          {title}
        </Text>
        <Text tone="secondary">
          {priceLabel}
          <Text variant="bodyStrong" tone="ink">
            {showAmount(currentBid)}
          </Text>
          <BidCount count={bidCount} />
        </Text>
      </View>
    </View>
  );
}

export function UserBidWinComponent(price: Price) {
  return <Win {...price} title="You’ve Won! " tone="success" />;
}

export function OtherUserBidWinComponent(standing: Price & Pick<Standing, 'leaderName'>) {
  const title = `${standing.leaderName || 'Another bidder'} Won!`;
  return <Win {...standing} title={title} tone="secondary" priceLabel="Sold for: " />;
}

/** Who leads or has won. Nothing while the winner of an ended auction is still unknown. */
export function StatusBadge({ state, standing }: { state: AuctionState; standing: Standing }) {
  switch (state) {
    case 'noBidder':
      return <NoBidderAvailable />;
    case 'leading':
      return <UserWinningComponent />;
    case 'otherLeading':
      return <OtherWinningComponent userName={standing.leaderName} />;
    case 'won':
      return <UserBidWinComponent {...standing} />;
    case 'sold':
      return <OtherUserBidWinComponent {...standing} />;
    default:
      return standing.bidCount === 0 ? <NoBidComponent /> : null;
  }
}

export function EstimateSavingComponent({ savingPercent }: { savingPercent?: string }) {
  if (!savingPercent) return null;
  return <Text variant="captionStrong" tone="danger">{`Est. Savings: ${savingPercent}`}</Text>;
}

/** The current bid beside the viewer's own. */
export function CurrentMaxMinBadgeWatchListComponent({
  currentBid,
  bidCount,
  yourBid,
  yourMaxBid,
}: Price & Pick<Standing, 'yourBid' | 'yourMaxBid'>) {
  return (
    <View style={styles.summary}>
      <Figure label="Current Bid" amount={currentBid} bidCount={bidCount} />
      <Figure label="Your Bid" amount={yourBid} />
      <Figure label="Your Max Bid" amount={yourMaxBid} />
    </View>
  );
}

function Figure({
  label,
  amount,
  bidCount,
}: {
  label: string;
  amount?: number;
  bidCount?: number;
}) {
  return (
    <View accessible style={[styles.figure, bidCount !== undefined && styles.wide]}>
      <Text variant="caption" tone="secondary" numberOfLines={1}>
        {label}
      </Text>
      <Text variant="bodyStrong" align="center" tabular>
        {amount === undefined ? '-' : showAmount(amount)}
        {bidCount !== undefined && <BidCount count={bidCount} />}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.sm,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
  },
  shrinks: { flexShrink: 1 },
  win: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  summary: { flexDirection: 'row', gap: space.sm },
  figure: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: space.sm,
    borderRadius: radius.md,
    backgroundColor: color.page,
  },
  wide: { flex: 1.5 },
});
