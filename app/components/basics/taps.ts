/*
 * Shoppers double-tap, and screens change under their fingers. So:
 *
 * - a second tap within half a second is part of the first, except on what `repeats`;
 * - what `actsOn` something takes taps once that has been on show for half a second, or a little sooner if it
 *   is `awaited`;
 * - what has come by itself, as an `unasked` offer or the next item on TV, takes them after two seconds;
 * - what `pays` takes no tap soon after another one in its place: whoever taps on hasn't looked. If they did
 *   so before it came, or have just been told of a failure, it waits for two seconds;
 * - what has taken the place of something that `retries` spends nothing for two seconds.
 *
 * Keyboards and screen readers press at once, but nothing that has changed before it can be heard.
 *
 * All times are by the clock of `timeInView`: what comes while the app is away is new at the return.
 */
import { useEffect, useLayoutEffect, useState, type RefObject } from 'react';
import type { GestureResponderEvent, ViewInstance } from 'react-native';
import { createListeners } from '@/foundation/listeners';
import { onFailureShown } from '@/foundation/messages/failures';
import { showSnackbar } from '@/foundation/messages/messages';
import { showAmount, toCents } from '@/foundation/money';
import {
  DOUBLE_TAP_MS,
  HEARD_MS,
  LOOKED_MS,
  NOTICED_MS,
  REACTION_MS,
} from '@/foundation/reactionTimes';
import { rememberPress } from '@/foundation/recentPress';
import type { Amount } from '@/foundation/records/common';
import { joinPresent } from '@/foundation/text';
import { timeInView } from '@/foundation/timeInView';
import type { TouchStart } from '@/platform/touchStarts';

/** Some phones timestamp touches with another clock. Then the delay looks longer than this. */
const LONGEST_DELAY = 1000;
/** How often a greyed control is looked at, since its wait stands still while the app is away. */
const LOOK_AGAIN_MS = 100;

/** What a control buys, removes or switches. */
export interface Subject {
  id: string | number | null | undefined;
  /** Where the screen itself replaces what is for sale: the same for all variants to pick from. */
  item?: string;
  /** What a press by ear tells besides the price, once that or the item has changed. */
  name?: string;
  price?: Amount | null;
  /** In its list: when an entry leaves, others come under the finger. */
  index?: number;
}

export interface TapRules {
  /** For controls that are tapped in quick succession, such as steppers. */
  repeats?: boolean;
  /** For controls that are tapped until they make way for what has failed to load. */
  retries?: boolean;
  /** For controls that spend, remove or switch. */
  actsOn?: Subject;
  /** For controls that people wait for with the finger ready, and that charge nothing. */
  awaited?: boolean;
  /** For controls that charge a card. */
  pays?: boolean;
  /** For an offer that comes by itself, while the finger may be on its way elsewhere. */
  unasked?: boolean;
}

interface Touch extends TouchStart {
  /** The time since the one before it, if that was in the same place. */
  pause: number;
  /** When the first one of a row of quick ones began. */
  rowAt: number;
  hasHit?: boolean;
  /** When something was last retried in this place. */
  retriedAt: number;
}

let lastTouch: Touch | undefined;

const overlayChanges = createListeners();
const presses = createListeners();
let lastPressed: Control | undefined;
/** When the shopper was last told of a failure. */
let failedAt = -Infinity;
onFailureShown(() => (failedAt = timeInView()));
/** Until its handler's first `await`. */
let currentPress: { touch?: Touch; at: number } | undefined;

export const latestTouch = () => lastTouch;
export const latestPress = { subscribe: presses.subscribe, control: () => lastPressed };
export const pressUnderWay = () => currentPress;

/** Call it when a sheet, loader or menu has opened or closed. */
export const noteOverlayChange = overlayChanges.notify;

function isSamePlace(one: TouchStart, other: TouchStart) {
  const distance = Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y));
  return distance <= Math.min(one.reach, other.reach);
}

/** Call it when a touch begins, and without a `start` if that is to count as a key. */
export function noteTouch(start: TouchStart | undefined) {
  if (!start) return void (lastTouch = undefined);
  const now = performance.now();
  const delay = now - start.at;
  const at = timeInView(delay > 0 && delay < LONGEST_DELAY ? start.at : now);
  const before = lastTouch && isSamePlace(lastTouch, start) ? lastTouch : undefined;
  const pause = before ? at - before.at : Infinity;
  const rowAt = before && pause < DOUBLE_TAP_MS ? before.rowAt : at;
  lastTouch = { ...start, at, pause, rowAt, retriedAt: before?.retriedAt ?? -Infinity };
}

/** Whether the shopper has just tapped once more where nothing is yet, because they wait for it. */
function isTappingInVain() {
  if (!lastTouch || lastTouch.hasHit || lastTouch.pause < DOUBLE_TAP_MS) return false;
  return lastTouch.pause < NOTICED_MS && timeInView() < lastTouch.at + NOTICED_MS;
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
  /** When it takes taps again. */
  private readyAt = -Infinity;
  /** When it takes keys again. */
  private heardAt = -Infinity;
  private readonly grey: () => void;

  constructor(grey: () => void) {
    this.grey = grey;
  }

  /** Call it after each rendering. */
  follow(view: ViewInstance | null, rules: TapRules) {
    const [now, before] = [rules.actsOn, this.rules.actsOn];
    // Whoever has bid in a sheet has asked for the next one.
    const isAsked = lastPressed?.rules.unasked && lastPressed.rules.actsOn?.id === now?.id;
    const isUnasked = rules.unasked && !this.rules.unasked && !isAsked;
    this.view = view;
    this.rules = rules;

    const isOther = now?.id !== before?.id;
    // Another variant of the item is the shopper's own choice, whatever it costs.
    const isDearer = !isOther && toCents(now?.price) > toCents(before?.price);
    const isReplaced = now?.item && before?.item && (isDearer || now.item !== before.item);
    // A press can find a higher total, and a notice that says so.
    const isFound = isDearer && rules.unasked && lastPressed === this;
    if (isReplaced || isFound) {
      // In a sheet, the news comes after all that is being read there, so a press tells it in any case.
      this.heardAt = isReplaced && rules.unasked ? Infinity : timeInView() + HEARD_MS;
    }

    if (isReplaced || isUnasked) this.come(NOTICED_MS);
    else if (isOther || isDearer || now?.index !== before?.index) {
      // An entry that moves up in its list is expected.
      this.come(now?.index === undefined || rules.pays ? undefined : REACTION_MS);
    }
  }

  /** Nothing once it has gone. */
  mountedView() {
    return this.isMounted ? (this.view ?? null) : null;
  }

  appear() {
    this.isMounted = true;
    this.show();
    const stops = [
      overlayChanges.subscribe(() => this.show()),
      onFailureShown(() => this.rules.pays && this.show()),
    ];
    return () => {
      this.isMounted = false;
      stops.forEach((stop) => stop());
    };
  }

  isReady() {
    return timeInView() >= this.readyAt;
  }

  private show() {
    // What has just failed may be the choice of another card.
    const isMisled = isTappingInVain() || timeInView() < failedAt + NOTICED_MS;
    this.come(this.rules.pays && isMisled ? NOTICED_MS : undefined);
  }

  private usualWait() {
    const { actsOn, awaited } = this.rules;
    if (!actsOn) return 0;
    return awaited ? REACTION_MS : DOUBLE_TAP_MS;
  }

  /** What is there now is new to the shopper. */
  private come(wait = this.usualWait()) {
    this.cameAt = timeInView();
    this.readyAt = Math.max(this.readyAt, this.cameAt + wait);
    if (wait === NOTICED_MS) this.grey();
  }

  press(event: GestureResponderEvent | undefined, handler: () => void) {
    const touch = isByTouch(event) ? lastTouch : undefined;
    if (touch) {
      touch.hasHit = true;
      if (this.rules.retries) touch.retriedAt = touch.at;
    }
    if (touch ? !this.takes(touch) : !this.isHeard()) return;

    currentPress = { touch, at: touch?.at ?? timeInView() };
    queueMicrotask(() => (currentPress = undefined));
    lastPressed = this;
    rememberPress();
    presses.notify();
    handler();
  }

  private takes({ at, pause, rowAt, retriedAt }: Touch) {
    const { repeats, actsOn, pays } = this.rules;
    if (at < this.readyAt) return false;
    if ((pays || actsOn) && at < retriedAt + NOTICED_MS) return false;
    if (pays) return pause >= LOOKED_MS;
    if (repeats || pause >= DOUBLE_TAP_MS) return true;
    // Two boxes can be ticked in quick succession, but nothing is removed by a slip of the finger.
    return !actsOn && lastPressed !== this && this.cameAt < rowAt;
  }

  private isHeard() {
    const now = timeInView();
    if (now >= this.heardAt) return true;
    this.heardAt = now + LOOKED_MS;
    const { name, price } = this.rules.actsOn ?? {};
    const news = joinPresent([name, showAmount(price)], ', ');
    showSnackbar(`This has just changed${news && ` to ${news}`}. Please press again.`);
    return false;
  }
}

/** Applies the rules to a pressable view. Call its handler through `control.press`. */
export function useTapRules(view: RefObject<ViewInstance | null>, rules: TapRules) {
  const [isGreyed, setIsGreyed] = useState(false);
  const [control] = useState(() => new Control(() => setIsGreyed(true)));
  useLayoutEffect(() => control.follow(view.current, rules));
  useLayoutEffect(() => control.appear(), [control]);
  useEffect(() => {
    if (!isGreyed) return;
    const timer = setInterval(() => control.isReady() && setIsGreyed(false), LOOK_AGAIN_MS);
    return () => clearInterval(timer);
  }, [control, isGreyed]);
  return { control, isGreyed };
}
