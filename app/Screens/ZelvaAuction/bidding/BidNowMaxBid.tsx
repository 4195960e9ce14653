/*
 * Shows an auction's amount field with its two bid buttons and sends what is pressed. The amount
 * comes from useAmount, which is given the next bid of the standing. A press joins that offer with
 * the lot, the standing and the method, and hands it to onBid. While a bid on this auction is
 * under way, both buttons are held back.
 */
import { useRef } from 'react';
import { Dimensions, StyleSheet, View, type ViewInstance } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { size, space } from '@/foundation/theme/tokens';
import type { Standing } from '../live/standing';
import { AmountStepper } from './AmountStepper';
import type { BidMethod, Lot } from './bidRules';
import { usePendingBid } from './latestBids';
import { useAmount, type EnteredAmounts } from './useAmount';
import type { PlaceBid } from './useBidding';

interface BidNowMaxBidProps {
  lot: Lot;
  standing: Standing;
  onBid: PlaceBid;
  enteredAmounts?: EnteredAmounts;
  /** How long a screen reader takes to tell of a bid, if it speaks of each. */
  heardAfterMs?: number;
}

/** The amount with "Max Bid" and "Bid Now". Another auction starts afresh, as lists recycle cards. */
export function BidNowMaxBid(props: BidNowMaxBidProps) {
  return <BidControls key={props.lot.auctionId} {...props} />;
}

function isOnScreen(view: ViewInstance | null) {
  const frame = view?.getBoundingClientRect?.();
  // A view that can't be measured counts as on screen as long as it is mounted.
  if (!frame) return view !== null;
  // Touching an edge is enough: in a window 800 high, a row from 790 to 840 counts, one from 801
  // to 850 doesn't.
  return frame.bottom >= 0 && frame.top <= Dimensions.get('window').height;
}

function BidControls({ lot, standing, onBid, enteredAmounts, heardAfterMs }: BidNowMaxBidProps) {
  const row = useRef<ViewInstance>(null);
  const pending = usePendingBid(lot.auctionId, standing.currentBid);
  const { field, button, described, offer, forget } = useAmount(standing.nextBid, {
    auctionId: lot.auctionId,
    amounts: enteredAmounts,
    heardAfterMs,
  });

  async function place(method: BidMethod) {
    // Put together before the wait, so the bid keeps the amount and standing of the press even if
    // the price moves meanwhile.
    const bid = { lot, standing, method, ...offer() };
    const outcome = await onBid(bid, () => isOnScreen(row.current));
    // What has been answered must not be offered to the next rival.
    if (outcome !== 'failed' && outcome !== 'notSent') forget(bid.amount);
  }

  // With a "maxBid" pending, "Max Bid" is busy and "Bid Now" disabled. Both open again once the
  // price passes that bid.
  const rulesOf = (method: BidMethod) => ({
    ...described,
    repeats: true,
    actsOn: { id: lot.auctionId },
    busy: pending === method,
    disabled: pending !== undefined && pending !== method,
    style: styles.button,
  });

  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <AmountStepper placeholder="$1" steps={standing} style={styles.stepper} {...field} />
      <Button
        title="Max Bid"
        variant="secondary"
        {...rulesOf('maxBid')}
        onPress={() => place('maxBid')}
      />
      <Button ref={button} title="Bid Now" {...rulesOf('bid')} onPress={() => place('bid')} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
  stepper: { flex: 1.5, minWidth: 120 },
  button: { flex: 1, minWidth: 64, minHeight: size.touch, paddingHorizontal: 0 },
});
