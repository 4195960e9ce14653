import { useEffect, useId, useRef, useState } from 'react';
import { Keyboard, type ViewInstance } from 'react-native';
import { isPressByTouch, useAtTouch } from '@/components/basics/atTouch';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { showAmount } from '@/foundation/money';
import { moveFocus } from '@/platform/hardwareKeyboard';
import { msToNotice } from './attention';
import { problemWith, readAmount, type Offer } from './bidRules';
import type { Viewer } from './useViewer';

/** It takes so long to hear or notice an amount that is new. */
const TOLD_MS = 1000;

/**
 * What the shopper knows of an amount that follows the rivals' bids. A screen reader says it when it comes to
 * the button, when a press has told of it, and `heardAfterMs` if it speaks of each bid.
 */
export function useKnownAmount(shown: number, heardAfterMs?: number) {
  const shownBefore = useAtTouch(shown);
  const atFocus = useRef(shown);
  const [told, setTold] = useState(shown);
  const toldBefore = useAtTouch(told);
  return {
    onFocus: () => void (atFocus.current = shown),
    /** For use in a press handler. */
    offer(amount: number): Offer {
      if (isPressByTouch()) return { amount, known: shownBefore(msToNotice()) };
      setTold(amount);
      const known = [
        Math.min(atFocus.current, shownBefore(TOLD_MS)),
        toldBefore(TOLD_MS),
        heardAfterMs ? shownBefore(heardAfterMs) : 0,
      ];
      return { amount, known: Math.max(...known) };
    },
  };
}

/** For so long, whoever has entered an amount doesn't read it again. */
const ENTERED_MS = 2000;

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

interface AmountOptions {
  /** What the shop accepts, if that is less than the next amount. */
  least?: number;
  amounts?: EnteredAmounts;
  auctionId?: string;
  /** How long a screen reader takes to tell of a bid, if it speaks of each. */
  heardAfterMs?: number;
}

/**
 * The amount of a bid: the next one, until the shopper enters another. That stays while it is being
 * edited, and for as long as it is above the next bid.
 */
export function useAmount(nextBid: number, options: AmountOptions = {}) {
  const { amounts, auctionId = '', heardAfterMs, least = nextBid } = options;
  const [entered, setEntered] = useState(() => {
    const earlier = amounts?.get(auctionId);
    return earlier && readAmount(earlier) > nextBid ? earlier : undefined;
  });
  useEffect(() => void amounts?.set(auctionId, entered), [amounts, auctionId, entered]);
  /** What the shop would have accepted when the amount was entered. */
  const [leastThen, setLeastThen] = useState(least);
  /** An amount that has changed without typing. */
  const [spoken, setSpoken] = useState<{ amount: number }>();
  useAnnouncement(spoken && `Your bid: ${showAmount(spoken.amount)}`, spoken);
  /** While the field has the focus: its text at that moment, which stays until another is typed. */
  const [initialText, setInitialText] = useState<string>();
  const isEditing = initialText !== undefined;
  const [followed, setFollowed] = useState(nextBid);
  const enteredAtTouch = useAtTouch(entered);
  /** An entered amount that a rival has passed, and the next bid has replaced. */
  const [passed, setPassed] = useState<{ amount: number }>();
  const passedBefore = useAtTouch(passed);
  const button = useRef<ViewInstance>(null);
  const text = entered ?? initialText ?? `${nextBid}`;
  const amount = readAmount(text);
  // The field is too narrow for "$12,250.00".
  const value = isEditing || problemWith(amount) ? text : `${amount}`;
  const { offer, onFocus } = useKnownAmount(amount, heardAfterMs);
  const id = useId();

  // Not checked at a blur, which in a browser comes just before the press of a button.
  if (followed !== nextBid) {
    setFollowed(nextBid);
    if (!isEditing && amount <= nextBid) {
      setEntered(undefined);
      if (entered !== undefined && amount < nextBid) setPassed({ amount });
    }
  }

  function enter(typed?: string) {
    setEntered(typed);
    setLeastThen(least);
  }

  function finishWith(digits?: string) {
    Keyboard.dismiss();
    enter(digits);
  }

  return {
    /**
     * For use in a press handler. An entered amount is meant, whatever the rivals have just bid. But once
     * they have passed it, it could only be refused, and makes way for the next bid.
     */
    offer(): Offer {
      const meant = entered ?? enteredAtTouch();
      setPassed(undefined);
      if (meant === undefined) {
        const next = offer(nextBid);
        const isRead = !passed || passed === passedBefore(ENTERED_MS);
        return isRead ? next : { ...next, known: passed.amount };
      }
      const meantAmount = readAmount(meant);
      const isPassed = leastThen <= meantAmount && meantAmount < least;
      if (!isPassed || problemWith(meantAmount)) return { amount: meantAmount };
      finishWith(undefined);
      return { ...offer(nextBid), replacesShown: true };
    },
    /** Back to the next bid once an amount has been bid, unless another has been entered meanwhile. */
    forget(amountBid: number) {
      setEntered((now) => (Object.is(readAmount(now ?? ''), amountBid) ? undefined : now));
    },
    /** For the button that bids the amount: the keyboard's focus goes there from the field. */
    button,
    /** For every button that bids the amount: screen readers add it to the button's name. */
    described: {
      'aria-describedby': id,
      accessibilityHint: value ? showAmount(amount) : undefined,
      onFocus,
    },
    field: {
      amountId: id,
      value,
      onChangeText: enter,
      onFocus: () => setInitialText(value),
      onBlur: () => setInitialText(undefined),
      onStep(digits: string) {
        finishWith(digits);
        setSpoken({ amount: readAmount(digits) });
      },
      onSubmitEditing() {
        const isTooLow = amount < nextBid;
        finishWith(isTooLow ? `${nextBid}` : value);
        setSpoken(isTooLow ? { amount: nextBid } : undefined);
        // A second press of the key must not bid an amount that nobody has heard yet.
        if (!isTooLow) moveFocus(button.current);
      },
    },
  };
}
