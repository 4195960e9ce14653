import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Text } from '@/components/basics/Text';
import { showAmount } from '@/foundation/money';
import { duration, entrance } from '@/foundation/theme/motion';
import { space } from '@/foundation/theme/tokens';
import { payDeadlineOf } from '../auctionFacts';
import { BidNowMaxBid } from '../bidding/BidNowMaxBid';
import { ClosedLabel, LoginBidComponent, PayNowButtonComponent } from '../bidding/bottomControls';
import { OutBidWatchListComponent, StatusBadge } from '../cards/cardWidgets';
import { useIsTimeUp } from '../live/timeLeft';
import { TimeLeft, ZATimer } from '../live/ZATimer';
import type { SectionProps, ShownAuction } from './useAuctionPage';

/** There is none until the winner is known, nor for a winner who has nothing to pay. */
export const hasBidBar = (shown?: ShownAuction): shown is ShownAuction =>
  shown !== undefined &&
  shown.state !== 'undecided' &&
  (shown.state !== 'won' || payDeadlineOf(shown.record) !== undefined);

export function BidBar({ page, shown }: SectionProps) {
  const { state, standing, lot } = shown;
  if (state === 'sold') return <ClosedLabel text="Auction Sold!" />;
  if (state === 'won') {
    return (
      <PayBar deadline={payDeadlineOf(shown.record) ?? 0} onPay={() => page.payNow(lot.sku)} />
    );
  }
  if (!shown.isRunning) return <ClosedLabel text="Auction Ended!" />;

  // The pictures push the summary off a small screen, and nobody should bid without seeing this.
  return (
    <>
      <View style={styles.glance}>
        <View accessible>
          <Text variant="caption" tone="secondary">
            Current bid
          </Text>
          <Text variant="price" tabular>
            {showAmount(standing.currentBid)}
          </Text>
        </View>
        <View style={styles.status}>
          {standing.outBid ? (
            <Animated.View style={entrance('beat', duration.stately)}>
              <OutBidWatchListComponent />
            </Animated.View>
          ) : (
            <View>
              <StatusBadge {...shown} />
            </View>
          )}
          <ZATimer endDate={standing.endDate} variant="captionStrong" />
        </View>
      </View>
      {page.bidding.viewer ? (
        <BidNowMaxBid
          lot={lot}
          standing={standing}
          enteredAmounts={page.bidding.enteredAmounts}
          heardAfterMs={2500}
          onBid={page.bidding.placeBid}
        />
      ) : (
        <LoginBidComponent onPressLogin={page.logIn} />
      )}
    </>
  );
}

function PayBar({ deadline, onPay }: { deadline: number; onPay: () => void }) {
  const hasExpired = useIsTimeUp(deadline);
  if (hasExpired) return <ClosedLabel text="Expired!" />;
  return (
    <>
      <Text role="timer" tone="danger" align="center" tabular>
        <Text variant="bodyStrong">
          <TimeLeft until={deadline} />
        </Text>
        {' Remaining to pay!'}
      </Text>
      <PayNowButtonComponent onPressPayNow={onPay} />
    </>
  );
}

const styles = StyleSheet.create({
  glance: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.md },
  status: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end', gap: space.xxs },
});
