import { useEffect, useId, useRef, useState } from 'react';
import { Keyboard, type ViewInstance } from 'react-native';
import { isPressByTouch, useAtTouch } from '@/components/basics/atTouch';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { showAmount } from '@/foundation/money';
import { LOOKED_MS, NOTICED_MS } from '@/foundation/reactionTimes';
import { timeInView } from '@/foundation/timeInView';
import { moveFocus } from '@/platform/focus';
import { isTappingOn, msSinceBid, noteBid } from './attention';
import { problemWith, readAmount, type Offer } from './bidRules';
import type { Viewer } from './useViewer';

/** Whoever can't see an amount has by then come to it, and heard it, even if nothing speaks of each bid. */
const STOOD_MS = 20_000;

/**
 * What the shopper knows of an amount that follows the rivals' bids: what they have entered, what the button
 * showed when the focus came to it or when they last pressed it, and what has stood there for long enough.
 * What is shown first counts as known, unless `earlier` says what they knew before: 0 for a new sheet.
 */
export function useKnownAmount(shown: number, earlier?: number, heardAfterMs = STOOD_MS) {
  const shownBefore = useAtTouch(shown, earlier === undefined ? undefined : 0);
  const told = useRef(earlier === 0 ? undefined : { amount: earlier ?? shown, at: -Infinity });
  /** A screen reader says what a new sheet shows. A finger may be tapping on. */
  const [opening] = useState(() => ({ amount: shown, at: performance.now() }));
  /** Since the last press to bid. Whoever has typed an amount means no step more. */
  const entry = useRef<{ amount: number; typedAt?: number }>(
    earlier ? { amount: earlier, typedAt: -Infinity } : undefined,
  );

  function read() {
    const isByTouch = isPressByTouch();
    const isBusy = entry.current !== undefined || isTappingOn();
    const stood = shownBefore(!isByTouch ? heardAfterMs : isBusy ? NOTICED_MS : LOOKED_MS);
    if (!told.current && isByTouch) return stood;
    const { amount, at } = told.current ?? opening;
    const msSinceTold = Math.min(performance.now() - at, msSinceBid());
    return msSinceTold < LOOKED_MS ? stood : Math.max(stood, amount);
  }

  function known() {
    return Math.max(read(), entry.current?.amount ?? 0);
  }

  function isPastLimit(amount: number) {
    const { typedAt, amount: limit = amount } = entry.current ?? {};
    if (typedAt === undefined || amount <= limit) return false;
    return read() < amount || (isPressByTouch() && timeInView() < typedAt + NOTICED_MS);
  }

  return {
    onFocus() {
      // In a browser, a finger brings the focus, too, just before it presses.
      if (shown !== told.current?.amount) told.current = { amount: shown, at: performance.now() };
    },
    noteTyping(amount: number) {
      // An emptied field is no limit.
      entry.current = amount > 0 ? { amount, typedAt: timeInView() } : undefined;
    },
    noteStep(by: number) {
      // A finger can step up from a leap that has just come. By ear, the step itself is said.
      entry.current = { amount: (isPressByTouch() ? known() : shown) + by };
    },
    /** For use in a press handler. */
    offer(amount: number): Offer {
      const offer = {
        amount,
        known: isPastLimit(amount) ? undefined : known(),
        isTappedOn: entry.current === undefined && isTappingOn(),
      };
      entry.current = undefined;
      told.current = { amount, at: -Infinity };
      noteBid();
      return offer;
    },
  };
}

/** By auction. It outlives the fields, which go when a card is scrolled away or the session ends. */
export type EnteredAmounts = Map<string, string | undefined>;

const enteredAmounts = new Map<string, EnteredAmounts>();

/** Outside React, because a page for customers closes while its shopper signs in again. */
export function amountsEnteredOn(page: string, viewer?: Viewer): EnteredAmounts {
  const key = `${page} ${viewer?.customerNo}`;
  const amounts = enteredAmounts.get(key) ?? new Map();
  enteredAmounts.set(key, amounts);
  return amounts;
}

interface AmountOptions {
  auctionId?: string;
  amounts?: EnteredAmounts;
  /** How long a screen reader takes to tell of a bid, if it speaks of each. */
  heardAfterMs?: number;
}

/**
 * The amount of a bid: the next one, until the shopper enters another. That stays while it is being
 * edited, and for as long as it is above the next bid.
 */
export function useAmount(nextBid: number, options: AmountOptions = {}) {
  const { auctionId = '', amounts, heardAfterMs } = options;
  const [earlier] = useState(() => amounts?.get(auctionId));
  const [entered, setEntered] = useState(
    earlier && readAmount(earlier) > nextBid ? earlier : undefined,
  );
  useEffect(() => void amounts?.set(auctionId, entered), [amounts, auctionId, entered]);
  /** The next bid when the amount was entered. */
  const [nextThen, setNextThen] = useState(nextBid);
  /** An amount that has changed without typing. */
  const [spoken, setSpoken] = useState<{ amount: number }>();
  useAnnouncement(spoken && `Your bid: ${showAmount(spoken.amount)}`, spoken);
  /** While the field has the focus: its text at that moment, which stays until another is typed. */
  const [initialText, setInitialText] = useState<string>();
  const isEditing = initialText !== undefined;
  const [followed, setFollowed] = useState(nextBid);
  const button = useRef<ViewInstance>(null);
  const text = entered ?? initialText ?? `${nextBid}`;
  const amount = readAmount(text);
  // The field is too narrow for "$12,250.00".
  const value = isEditing || problemWith(amount) ? text : `${amount}`;
  /** In a browser, the field loses the focus just before the press. */
  const editedAtTouch = useAtTouch(isEditing ? amount : undefined);
  const before = amounts ? readAmount(earlier ?? '') || undefined : 0;
  const known = useKnownAmount(amount, before, heardAfterMs);
  const id = useId();

  // Not checked at a blur, which in a browser comes just before the press of a button.
  if (followed !== nextBid) {
    setFollowed(nextBid);
    if (!isEditing && amount <= nextBid) setEntered(undefined);
  }

  function enter(typed?: string) {
    setEntered(typed);
    setNextThen(nextBid);
  }

  function finishWith(typed?: string) {
    Keyboard.dismiss();
    enter(typed);
  }

  return {
    /**
     * For use in a press handler. What the field holds is meant. But once a rival has passed it, it could
     * only be refused, and makes way for the next bid.
     */
    offer(): Offer {
      const held = editedAtTouch() ?? amount;
      const isPassed = nextThen <= held && held < nextBid;
      if (!isPassed) return known.offer(amount);
      finishWith(undefined);
      return { ...known.offer(nextBid), known: undefined };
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
      amount: value ? showAmount(amount) : undefined,
      onFocus: known.onFocus,
    },
    field: {
      amountId: id,
      value,
      onChangeText(typed: string) {
        enter(typed);
        known.noteTyping(readAmount(typed));
      },
      onFocus: () => setInitialText(value),
      onBlur: () => setInitialText(undefined),
      onStep(digits: string) {
        finishWith(digits);
        known.noteStep(readAmount(digits) - amount);
        setSpoken({ amount: readAmount(digits) });
      },
      onSubmitEditing() {
        const isTooLow = amount < nextBid;
        finishWith(isTooLow ? undefined : value);
        setSpoken(isTooLow ? { amount: nextBid } : undefined);
        // A second press of the key must not bid an amount that nobody has heard yet.
        if (!isTooLow) moveFocus(button.current);
      },
    },
  };
}
