import { useEffect, useEffectEvent, useId, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, type ViewInstance } from 'react-native';
import { isPressByTouch, useAtTouch } from '@/components/basics/atTouch';
import { pressUnderWay } from '@/components/basics/taps';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { showAmount } from '@/foundation/money';
import { isAway, timeInView } from '@/foundation/timeInView';
import { moveFocus } from '@/platform/hardwareKeyboard';
import { isRecent, isTappingOn, isTappingOnWith, msToRead, noteBid } from './attention';
import { problemWith, readAmount, type Offer } from './bidRules';
import type { Viewer } from './useViewer';

/** It takes so long to hear or notice the amount of a button that the focus comes to. */
const HEARD_MS = 1000;
/** A finger hardly rests on a button for so long before it presses. */
const RESTED_MS = 20_000;

interface Hearing {
  /** It has come by itself, as in a sheet, and not from a page that showed it already. */
  isNews?: boolean;
  /** How long a screen reader takes to tell of a bid, if it speaks of each. */
  heardAfterMs?: number;
  /** By how much rivals can raise it at a time without surprising anybody. */
  expectedRise?: number;
  /** What the shopper had typed before the field was drawn anew. */
  earlier?: number;
}

/**
 * What the shopper knows of an amount that follows the rivals' bids. A screen reader says it when it comes to
 * the button, when a press has told of it, and `heardAfterMs` if it speaks of each bid.
 */
export function useKnownAmount(shown: number, hearing: Hearing) {
  const { isNews, heardAfterMs, expectedRise = 0, earlier } = hearing;
  const shownBefore = useAtTouch(shown, isNews || earlier ? 0 : undefined);
  /** The amount when the focus came to the button, or that a press has told since. */
  const heard = useRef(shown);
  /** The amount to which rivals have raised it since, a few steps at a time. */
  const expected = useRef(shown);
  /** What the shopper believes to have entered since they last pressed to bid. */
  const entry = useRef<{ amount: number; typedAt?: number }>(
    earlier ? { amount: earlier, typedAt: -Infinity } : undefined,
  );

  function known() {
    const read = isPressByTouch()
      ? shownBefore(msToRead(entry.current !== undefined))
      : probablyHeard();
    return Math.max(read, entry.current?.amount ?? 0);
  }

  /** Whoever has typed a limit means no step more, until they have read what has replaced it. */
  function isPastLimit(amount: number) {
    const { typedAt, amount: limit = amount } = entry.current ?? {};
    if (typedAt === undefined || amount <= limit) return false;
    if (!isPressByTouch()) return amount > surelyHeard();
    return isRecent(typedAt) || shownBefore(msToRead(true)) < amount;
  }

  function surelyHeard() {
    // What has changed since this button was pressed is still being said.
    if (isTappingOnWith(entry)) return 0;
    const spoken = heardAfterMs ? shownBefore(heardAfterMs) : 0;
    return Math.max(spoken, Math.min(heard.current, shownBefore(HEARD_MS)));
  }

  /**
   * Phones don't tell when a screen reader comes to the button. Most likely, that was after the last press, and
   * the finger hasn't rested there for long. What rivals raise step by step surprises nobody.
   */
  function probablyHeard() {
    if (isTappingOnWith(entry)) return 0;
    const { sinceLast = 0 } = pressUnderWay() ?? {};
    const said = shownBefore(Math.min(Math.max(HEARD_MS, sinceLast), RESTED_MS));
    return Math.max(surelyHeard(), said, Math.min(expected.current, shownBefore(HEARD_MS)));
  }

  function noteHeard(amount: number) {
    heard.current = amount;
    expected.current = amount;
  }

  const isInFront = useIsInFront();
  // Back on this page, a finger comes to the button anew.
  const beginAnew = useEffectEvent(() => void (expected.current = shown));
  useLayoutEffect(() => {
    if (isInFront) beginAnew();
  }, [isInFront]);
  useLayoutEffect(() => {
    if (!isInFront || isAway()) return;
    if (shown <= expected.current + expectedRise) expected.current = shown;
  }, [shown, expectedRise, isInFront]);

  return {
    onFocus: () => noteHeard(shown),
    noteTyping(amount: number) {
      // An emptied field is no limit.
      entry.current = amount > 0 ? { amount, typedAt: timeInView() } : undefined;
    },
    noteStep(by: number) {
      // A finger can step up from a leap that has just come. By ear, the step itself is said.
      const from = isPressByTouch() ? known() : shown;
      entry.current = { amount: from + by };
    },
    /** For use in a press handler. */
    offer(amount: number): Offer {
      const offer = {
        amount,
        known: isPastLimit(amount) ? undefined : known(),
        isTappedOn: entry.current === undefined && isTappingOn(),
      };
      entry.current = undefined;
      noteBid(entry);
      noteHeard(amount);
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

interface AmountOptions extends Hearing {
  amounts?: EnteredAmounts;
  auctionId?: string;
}

/**
 * The amount of a bid: the next one, until the shopper enters another. That stays while it is being
 * edited, and for as long as it is above the next bid.
 */
export function useAmount(nextBid: number, options: AmountOptions) {
  const { amounts, auctionId = '' } = options;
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
  const known = useKnownAmount(amount, { ...options, earlier: readAmount(earlier ?? '') });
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
