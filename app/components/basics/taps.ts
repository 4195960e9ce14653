/*
 * Shoppers double-tap, and screens change under their fingers. So what has just come takes no tap until
 * they can have noticed it:
 *
 * - half a second if it `actsOn` something, or has come where they had just tapped;
 * - two seconds if it comes `unasked`, or where they had just bid, since bidders tap on;
 * - two seconds also for what `pays`, if the last press has paid nothing, or nobody would read why, and if
 *   they tap on in one place, where something else was or nothing yet: they haven't looked.
 *
 * A second tap within half a second is part of the first, except on what `repeats`. And nobody pays by
 * tapping as quickly as that, whatever became of the first tap. Keyboards and screen readers press at once,
 * but nothing that has changed before it can be heard.
 */
import { useEffect, useLayoutEffect, useState, type RefObject } from 'react';
import type { GestureResponderEvent, ViewInstance } from 'react-native';
import { createListeners } from '@/foundation/listeners';
import { showSnackbar } from '@/foundation/messages/messages';
import { showAmount, toCents } from '@/foundation/money';
import { purchaseSetbacks } from '@/foundation/purchaseSetbacks';
import { rememberPress } from '@/foundation/recentPress';
import type { Amount } from '@/foundation/records/common';
import { delayClicks } from '@/platform/delayClicks';
import type { TouchStart } from '@/platform/touchStarts';

const A_MOMENT = 300;
const HALF_A_SECOND = 500;
/** Nobody taps again as soon as this who has read what has come meanwhile. */
const READ_MS = 700;
const A_SECOND = 1000;
/** Whoever taps on has noticed by then that the screen has changed. */
const NOTICED_MS = 2200;
/** Screen readers take this long to say what is new, after the name that they are just saying. */
const HEARD_MS = 6000;
/** Some phones timestamp touches with another clock. Then the delay looks longer than this. */
const LONGEST_DELAY = 1000;

/** What a control buys, removes or switches. */
export interface Subject {
  id: string | number | null | undefined;
  /** Where the screen itself replaces what is for sale: the same for all variants to pick from. */
  item?: string;
  price?: Amount | null;
  available?: boolean;
  /** In its list: when an entry leaves, others come under the finger. */
  index?: number;
}

export interface TapRules {
  /** For controls that are tapped in quick succession, such as steppers. */
  repeats?: boolean;
  /** For controls that spend, remove or switch. */
  actsOn?: Subject;
  /** For controls that charge a card. */
  pays?: boolean;
  /** For an offer in a sheet that opens by itself, while the finger may be on its way elsewhere. */
  unasked?: boolean;
  disabled?: boolean | null;
}

interface Tap extends TouchStart {
  control: Control;
  /** Whether it was taken, or is part of one that was. */
  hasCounted: boolean;
}

let lastTouch: TouchStart | undefined;
/** The last touch that hit a control. */
let lastTap: Tap | undefined;

const overlayChanges = createListeners();
const presses = createListeners();
let lastPressed: Control | undefined;
/** Until its handler's first `await`. */
let currentPress: { touch?: TouchStart; at: number } | undefined;

export const latestTouch = () => lastTouch;
export const latestPress = { subscribe: presses.subscribe, control: () => lastPressed };
export const pressUnderWay = () => currentPress;

/** Call it when a sheet, loader or menu has opened or closed. */
export const noteOverlayChange = overlayChanges.notify;

/** Call it when a touch begins, and without a `start` if that is to count as a key. */
export function noteTouch(start: TouchStart | undefined) {
  if (!start) return void (lastTouch = undefined);
  const now = performance.now();
  const delay = now - start.at;
  lastTouch = { ...start, at: delay > 0 && delay < LONGEST_DELAY ? start.at : now };
}

/** The last tap, if it was in the same place. */
function tapBefore({ x, y, reach }: TouchStart) {
  if (!lastTap) return undefined;
  const distance = Math.max(Math.abs(lastTap.x - x), Math.abs(lastTap.y - y));
  return distance <= Math.min(lastTap.reach, reach) ? lastTap : undefined;
}

/** Whether the shopper has just tapped on in the same place, where nothing took it. */
function hasTappedInVain() {
  if (!lastTouch || lastTouch.at < performance.now() - NOTICED_MS) return false;
  const before = tapBefore(lastTouch);
  return before !== undefined && before.at < lastTouch.at;
}

/** In a browser the event is a click, whose `detail` is 0 if it came from the keyboard. */
function isByTouch(event: GestureResponderEvent | undefined) {
  const { detail, changedTouches } = (event?.nativeEvent ?? {}) as {
    detail?: number;
    changedTouches?: unknown[];
  };
  return (detail ?? changedTouches?.length ?? 0) > 0;
}

class Control {
  rules: TapRules = {};
  private view?: ViewInstance | null;
  private isMounted = false;
  /** When it appeared, was uncovered or began to act on something else. */
  private cameAt = -Infinity;
  /** The last tap before it appeared or was uncovered. */
  private cameAfter?: Tap;
  /** When it takes taps again. */
  private readyAt = -Infinity;
  /** When it takes keys again. */
  private heardAt = -Infinity;
  /** When a press of it has found a higher price. */
  private foundAt = -Infinity;
  private cancelDelay = () => {};
  private readonly greyUntil: (time: number) => void;

  constructor(greyUntil: (time: number) => void) {
    this.greyUntil = greyUntil;
  }

  /** Call it after each rendering. */
  follow(view: ViewInstance | null, rules: TapRules) {
    const [now, before] = [rules.actsOn, this.rules.actsOn];
    this.view = view;
    this.rules = rules;

    const isOther = now?.id !== before?.id;
    const isMoved = now?.index !== before?.index;
    const isDearer = toCents(now?.price) > toCents(before?.price);
    const isBack = now?.available === true && !before?.available;
    // Another variant of the item is the shopper's own choice, whatever it costs.
    const isReplaced = now?.item !== before?.item || (isDearer && !isOther);
    // A press can find a higher total, which is said after the name of the control.
    const isFound = rules.pays && isDearer && lastPressed === this;
    if (isFound) this.foundAt = performance.now();
    if (now?.item && before?.item && isReplaced) {
      // In a sheet, the news comes after all that is being read there, so a press tells it in any case.
      const isInSheet = rules.unasked && now.item === before.item;
      this.heardAt = isInSheet ? Infinity : performance.now() + HEARD_MS;
      this.come(NOTICED_MS);
    } else if (isOther || isDearer || isBack || isMoved) {
      // Whoever removes one entry after another expects the next one.
      const isExpected = now?.index !== undefined && !rules.pays;
      this.come(isExpected ? A_MOMENT : undefined);
    }
    // The rendering may have enabled the view.
    this.delayClicks();
  }

  /** Nothing once it has gone. */
  mountedView() {
    return this.isMounted ? (this.view ?? null) : null;
  }

  appear() {
    this.isMounted = true;
    // Whoever bids in a sheet has asked for the next one, which opens with the next amount.
    const isAsked = lastPressed?.rules.unasked && this.goesOnFrom(lastPressed);
    this.show(this.rules.unasked && !isAsked ? NOTICED_MS : undefined);
    const subscriptions = [
      overlayChanges.subscribe(() => {
        if (!this.rules.repeats || !this.goesOnFrom(lastPressed)) this.show();
      }),
      purchaseSetbacks.subscribe(() => {
        if (this.rules.pays && this.goesOnFrom(lastPressed)) this.come(NOTICED_MS);
      }),
    ];
    return () => {
      this.isMounted = false;
      subscriptions.forEach((unsubscribe) => unsubscribe());
    };
  }

  /** Whoever has bid in a sheet bids on beneath it, as if both buttons were the same. */
  private goesOnFrom(pressed: Control | undefined) {
    const { actsOn } = this.rules;
    return pressed === this || (actsOn && actsOn.id === pressed?.rules.actsOn?.id);
  }

  private show(wait?: number) {
    this.cameAfter = lastTap;
    this.come(this.rules.pays && hasTappedInVain() ? NOTICED_MS : wait);
  }

  /** What is there now is new to the shopper. */
  private come(wait = this.rules.actsOn ? HALF_A_SECOND : 0) {
    this.cameAt = performance.now();
    this.waitUntil(this.cameAt + wait);
  }

  private waitUntil(time: number) {
    if (time <= this.readyAt) return;
    this.readyAt = time;
    this.delayClicks();
    if (time > performance.now() + A_SECOND) this.greyUntil(time);
  }

  press(event: GestureResponderEvent | undefined, handler: () => void) {
    const touch = isByTouch(event) ? lastTouch : undefined;
    if (touch ? !this.takes(touch) : !this.isHeard()) return;

    currentPress = { touch, at: touch?.at ?? performance.now() };
    queueMicrotask(() => (currentPress = undefined));
    lastPressed = this;
    rememberPress();
    presses.notify();
    handler();
  }

  private takes(touch: TouchStart) {
    const before = tapBefore(touch);
    if (before) this.waitUnder(before, touch);
    const first = before && touch.at < before.at + HALF_A_SECOND ? before : undefined;
    const isTaken = touch.at >= this.readyAt && !(first && this.isPartOf(first));
    lastTap = { ...touch, control: this, hasCounted: isTaken || first?.hasCounted === true };
    return isTaken;
  }

  /** For what has come where the shopper had just tapped. */
  private waitUnder(tap: Tap, touch: TouchStart) {
    if (this.cameAfter !== tap || this.cameAt >= tap.at + NOTICED_MS) return;
    const { repeats, pays } = this.rules;
    const tapped = tap.control.rules;
    const wasBid = tapped.repeats && tapped.actsOn && !repeats;
    const isSoon = touch.at < Math.max(tap.at + READ_MS, this.cameAt + HALF_A_SECOND);
    const isUnseen = pays && tap.control !== this && isSoon;
    this.waitUntil(this.cameAt + (wasBid || isUnseen ? NOTICED_MS : HALF_A_SECOND));
  }

  /** Whether a tap is the second half of a double tap, after the `first` one. */
  private isPartOf({ control, hasCounted }: Tap) {
    const { repeats, actsOn, pays } = this.rules;
    if (repeats || !(hasCounted || pays)) return false;
    // Two boxes can be ticked in quick succession, but nothing is bought by a slip of the finger.
    return control === this || !control.isMounted || actsOn !== undefined;
  }

  private isHeard() {
    const now = performance.now();
    // Whoever has pressed something else meanwhile has listened.
    const isNews = lastPressed === this && now < this.foundAt + HEARD_MS;
    if (now >= this.heardAt && !isNews) return true;
    this.foundAt = -Infinity;
    this.heardAt = now + A_SECOND;
    const price = showAmount(this.rules.actsOn?.price);
    showSnackbar(`This has just changed${price && ` to ${price}`}. Please press again.`);
    return false;
  }

  private delayClicks() {
    const ms = this.readyAt - performance.now();
    if (ms <= 0) return;
    this.cancelDelay();
    this.cancelDelay = delayClicks(this.view, ms, () => !this.rules.disabled);
  }
}

/** Applies the rules to a pressable view. Call its handler through `control.press`. */
export function useTapRules(view: RefObject<ViewInstance | null>, rules: TapRules) {
  const [greyUntil, setGreyUntil] = useState<number>();
  const [control] = useState(() => new Control(setGreyUntil));
  useLayoutEffect(() => control.follow(view.current, rules));
  useLayoutEffect(() => control.appear(), [control]);
  useEffect(() => {
    if (greyUntil === undefined) return;
    const timer = setTimeout(() => setGreyUntil(undefined), greyUntil - performance.now());
    return () => clearTimeout(timer);
  }, [greyUntil]);
  return { control, isGreyed: greyUntil !== undefined };
}
