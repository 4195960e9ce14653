import { useEffect, useId, useRef, useState } from 'react';
import { Keyboard, type ViewInstance } from 'react-native';
import { isPressByTouch, useAtTouch, useShownSince } from '@/components/basics/atTouch';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { showAmount } from '@/foundation/money';
import { LOOKED_MS, NOTICED_MS } from '@/foundation/reactionTimes';
import { moveFocus } from '@/platform/focus';
import { hasLooked, isTappingOn, noteBid } from './attention';
import { problemWith, readAmount, type Offer } from './bidRules';
import type { Viewer } from './useViewer';

/** Whoever can't see an amount has by then come to it, and heard it, even if nothing speaks of each bid. */
const STOOD_MS = 20_000;

interface KnownAmountOptions {
  /** It has come by itself, as in a sheet. */
  isNew?: boolean;
  /** What the shopper had typed before the button was drawn anew. */
  typedBefore?: number;
  /** How long a screen reader takes to tell of a bid, if it speaks of each. */
  heardAfterMs?: number;
}

/**
 * What the shopper knows of an amount that follows the rivals' bids: what they have entered, what the button
 * showed when they last pressed it, what a screen reader has said, or what has stood there for long enough.
 */
export function useKnownAmount(shown: number, options: KnownAmountOptions) {
  const { isNew, typedBefore, heardAfterMs = STOOD_MS } = options;
  const shownSince = useShownSince(shown, isNew || typedBefore ? 0 : shown);
  /** What was entered, or else last pressed for. Whoever has typed an amount means no step more. */
  const meant = useRef<{ amount: number; entered?: 'typed' | 'stepped' }>(
    typedBefore ? { amount: typedBefore, entered: 'typed' } : { amount: isNew ? 0 : shown },
  );
  /** What a screen reader has last read out, and when it came to that. */
  const said = useRef({ amount: shown, at: 0 });

  function known() {
    const { amount, entered } = meant.current;
    const isByTouch = isPressByTouch();
    const isBusy = entered || isTappingOn();
    const noticedAfterMs = isBusy ? NOTICED_MS : LOOKED_MS;
    const isHeard = !isByTouch && performance.now() - said.current.at >= LOOKED_MS;
    return Math.max(
      entered || hasLooked() ? amount : 0,
      isHeard ? said.current.amount : 0,
      Math.min(...shownSince(isByTouch ? noticedAfterMs : heardAfterMs)),
    );
  }

  return {
    onFocus() {
      if (shown !== said.current.amount) said.current = { amount: shown, at: performance.now() };
    },
    noteTyping(amount: number) {
      // An emptied field is no limit.
      meant.current = { amount, entered: amount > 0 ? 'typed' : undefined };
    },
    noteStep(by: number) {
      // A finger can step up from a leap that has just come. By ear, the step itself is said.
      const from = isPressByTouch() ? known() : shown;
      meant.current = { amount: from + by, entered: 'stepped' };
    },
    /** For use in a press handler. */
    offer(amount: number): Offer {
      const { amount: limit, entered } = meant.current;
      const offer = {
        amount,
        known: entered === 'typed' && amount > limit ? undefined : known(),
        isTappedOn: !entered && isTappingOn(),
      };
      meant.current = { amount };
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

interface AmountOptions extends Omit<KnownAmountOptions, 'typedBefore'> {
  auctionId?: string;
  amounts?: EnteredAmounts;
}

/**
 * The amount of a bid: the next one, until the shopper enters another. That stays while it is being
 * edited, and for as long as it is above the next bid.
 */
export function useAmount(nextBid: number, options: AmountOptions) {
  const { auctionId = '', amounts } = options;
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
  const known = useKnownAmount(amount, { ...options, typedBefore: readAmount(earlier ?? '') });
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
        if (isTooLow) setSpoken({ amount: nextBid });
        // A second press of the key must not bid an amount that nobody has heard yet.
        else moveFocus(button.current);
      },
    },
  };
}
