import { useRef, useState } from 'react';
import { Dimensions, Keyboard, StyleSheet, View, type ViewInstance } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { useLatest } from '@/foundation/hooks/useLatest';
import { size, space } from '@/foundation/theme/tokens';
import { AmountStepper } from './AmountStepper';
import type { BidMethod, Lot, Steps } from './bidRules';
import { usePendingBid } from './pendingBids';
import type { PlaceBid } from './useBidding';

interface BidNowMaxBidProps {
  lot: Lot;
  steps: Steps;
  onBid: PlaceBid;
}

/** The amount with "Max Bid" and "Bid Now". Another auction starts afresh, as lists recycle cards. */
export function BidNowMaxBid(props: BidNowMaxBidProps) {
  return <BidControls key={props.lot.auctionId} {...props} />;
}

function isOnScreen(view: ViewInstance | null) {
  const frame = view?.getBoundingClientRect?.();
  if (!frame) return view !== null;
  return frame.bottom >= 0 && frame.top <= Dimensions.get('window').height;
}

function BidControls({ lot, steps, onBid }: BidNowMaxBidProps) {
  const row = useRef<ViewInstance>(null);
  const pending = usePendingBid(lot.auctionId);
  const { field, ...resets } = useAmount(steps.nextBid);

  function bid(method: BidMethod) {
    const source = { isOnScreen: () => isOnScreen(row.current), ...resets };
    onBid({ lot, method, amount: Number(field.value) }, source);
  }

  const lookOf = (method: BidMethod) => ({
    busy: pending === method,
    disabled: pending !== undefined && pending !== method,
    style: styles.button,
  });

  return (
    <View ref={row} collapsable={false} style={styles.row}>
      <AmountStepper placeholder="$1" steps={steps} style={styles.stepper} {...field} />
      <Button
        title="Max Bid"
        variant="secondary"
        actsOn={{ id: lot.auctionId }}
        {...lookOf('maxBid')}
        onPress={() => bid('maxBid')}
      />
      <Button
        title="Bid Now"
        actsOn={{ id: lot.auctionId }}
        {...lookOf('bid')}
        onPress={() => bid('bid')}
      />
    </View>
  );
}

/** Follows the next bid, except while it is being edited: the buttons send what the field shows. */
function useAmount(nextBid: number) {
  const [value, setValue] = useState(`${nextBid}`);
  const [isEditing, setIsEditing] = useState(false);
  const [followed, setFollowed] = useState(nextBid);
  const latest = useLatest({ nextBid, isEditing });
  const resetAmount = () => setValue(`${latest.current.nextBid}`);

  // Not caught up with at a blur, which in a browser comes just before the press of a button.
  if (followed !== nextBid) {
    setFollowed(nextBid);
    if (!isEditing) setValue(`${nextBid}`);
  }

  function finishWith(digits: string) {
    Keyboard.dismiss();
    setValue(digits);
  }

  return {
    resetAmount,
    // A raised maximum leaves the next bid as it was, and "Bid Now" would then bid all of it.
    onAccepted() {
      if (!latest.current.isEditing) resetAmount();
    },
    field: {
      value,
      onChangeText: setValue,
      onFocus: () => setIsEditing(true),
      onBlur: () => setIsEditing(false),
      onStep: finishWith,
      onSubmitEditing: () => finishWith(`${Math.max(Number(value), nextBid)}`),
    },
  };
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm },
  stepper: { flex: 1.5 },
  button: { flex: 1, minHeight: size.touch, paddingHorizontal: 0 },
});
