import { useEffect, useId, useRef, useState } from 'react';
import { Keyboard, type ViewInstance } from 'react-native';
import { msSinceRest, useAtTouch } from '@/components/basics/taps';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useLatest } from '@/foundation/hooks/useLatest';
import { showAmount } from '@/foundation/money';
import { moveFocus } from '@/platform/hardwareKeyboard';
import type { Steps } from './bidRules';
import { latestPriceBid } from './latestBids';
import type { Viewer } from './useViewer';

/** Rivals can bid while the finger is on its way, and nobody reacts faster than this. */
export const REACTION_MS = 150;
/** Whoever taps on expects a rise by a few steps, and has to rest to read any other. */
const EXPECTED_STEPS = 5;

/** What an amount that follows the rivals' bids was when the shopper decided to tap. */
export function useAmountSeen(amount: number, increment: number, auctionId: string) {
  const amountAtTouch = useAtTouch(amount);
  return () => {
    const seen = amountAtTouch(REACTION_MS);
    const known = Math.max(amountAtTouch(msSinceRest()), latestPriceBid(auctionId));
    return seen - known > EXPECTED_STEPS * increment ? known : seen;
  };
}

/** By auction. It outlives the fields, which go when a card is scrolled away or the session ends. */
export type EnteredAmounts = Map<string, string | undefined>;

const entered = new Map<string, EnteredAmounts>();

/** Outside React, because a page for customers closes while its shopper signs in again. */
export function amountsEnteredOn(page: string, viewer?: Viewer): EnteredAmounts {
  const key = `${page} ${viewer?.customerNo}`;
  const amounts = entered.get(key) ?? new Map();
  entered.set(key, amounts);
  return amounts;
}

/**
 * The amount of a bid: the next one, until the shopper enters another. That stays while it is being
 * edited, and for as long as it is above the next bid.
 */
export function useAmount({ nextBid, increment }: Steps, amounts?: EnteredAmounts, auctionId = '') {
  const [entered, setEntered] = useState(() => {
    const earlier = amounts?.get(auctionId);
    return Number(earlier) > nextBid ? earlier : undefined;
  });
  useEffect(() => void amounts?.set(auctionId, entered), [amounts, auctionId, entered]);
  const [raisedTo, setRaisedTo] = useState<number>();
  useAnnouncement(raisedTo === undefined ? undefined : `Your bid: ${showAmount(raisedTo)}`);
  const [isEditing, setIsEditing] = useState(false);
  const [followed, setFollowed] = useState(nextBid);
  const enteredAtTouch = useAtTouch(entered);
  const nextBidSeen = useAmountSeen(nextBid, increment, auctionId);
  const button = useRef<ViewInstance>(null);
  const latest = useLatest({ isTyping: isEditing && Number(entered) > 0 });
  const value = entered ?? `${nextBid}`;
  const id = useId();

  // Not checked at a blur, which in a browser comes just before the press of a button.
  if (followed !== nextBid) {
    setFollowed(nextBid);
    if (!isEditing && Number(entered) <= nextBid) setEntered(undefined);
  }

  function finishWith(digits: string) {
    Keyboard.dismiss();
    setEntered(digits);
  }

  return {
    /** Nothing while the amount follows the rivals' bids. */
    entered: entered === undefined ? undefined : Number(entered),
    /** For use in a press handler: what the field showed when the finger came down. */
    amountAtTouch: () => Number(entered ?? enteredAtTouch() ?? nextBidSeen()),
    /** Back to the next bid, unless another amount is already being typed. */
    reset() {
      if (!latest.current.isTyping) setEntered(undefined);
    },
    /** For the button that bids the amount: the keyboard's focus goes there from the field. */
    button,
    /** For every button that bids the amount: screen readers add it to the button's name. */
    described: {
      'aria-describedby': id,
      accessibilityHint: value ? showAmount(value) : undefined,
    },
    field: {
      amountId: id,
      value,
      onChangeText: setEntered,
      onFocus() {
        setIsEditing(true);
        setEntered(value);
      },
      onBlur: () => setIsEditing(false),
      onStep: finishWith,
      onSubmitEditing() {
        const isTooLow = Number(value) < nextBid;
        finishWith(isTooLow ? `${nextBid}` : value);
        setRaisedTo(isTooLow ? nextBid : undefined);
        // A second press of the key must not bid an amount that nobody has heard yet.
        if (!isTooLow) moveFocus(button.current);
      },
    },
  };
}
