/*
 * Shoppers double-tap, and screens change under their fingers. So what has just come takes no tap yet:
 *
 * - for half a second if it `actsOn` something, or has come where the shopper had just tapped;
 * - for two seconds if it comes `unasked`, or where they had just bid, since bidders tap on.
 *
 * By then they have noticed. No wait starts again because of a tap.
 *
 * A second tap within half a second is part of the first, except on what `repeats`. Keyboards and screen
 * readers press at once, but nothing that has changed before it can be heard.
 */
import { useEffect, useLayoutEffect, useState, type RefObject } from 'react';
import type { GestureResponderEvent, ViewInstance } from 'react-native';
import { createListeners } from '@/foundation/listeners';
import { showSnackbar } from '@/foundation/messages/messages';
import { showAmount, toCents } from '@/foundation/money';
import type { Amount } from '@/foundation/records/common';
import { delayClicks } from '@/platform/delayClicks';
import type { TouchStart } from '@/platform/touchStarts';

const HALF_A_SECOND = 500;
/** Whoever taps on has noticed by then that the screen has changed. */
const NOTICED_MS = 2200;
/** Whoever taps on sooner than this has not looked up. */
export const REST_MS = 1500;
/** Screen readers take this long to say what is new, one thing after another. */
const HEARD_MS = 2500;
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
  /** For an offer in a sheet that opens by itself, while the finger may be on its way elsewhere. */
  unasked?: boolean;
  disabled?: boolean | null;
}

/** Shows how long a control still waits. */
interface Veil {
  until: number;
  ms: number;
}

interface Touch extends TouchStart {
  /** When the shopper began to tap on what `repeats`, if they have gone on without a rest. */
  since: number;
}

let lastTouch: Touch | undefined;
/** The last touch that hit a control, whether or not that took it. */
let lastTap: (Touch & { control: Control }) | undefined;

const overlayChanges = createListeners();
const presses = createListeners();
let lastPressed: Control | undefined;
/** Until its handler's first `await`. */
let currentPress: { touch?: Touch; at: number } | undefined;

export const latestTouch = () => lastTouch;
export const latestPress = { subscribe: presses.subscribe, control: () => lastPressed };
export const pressUnderWay = () => currentPress;

/** Call it when a sheet, loader or menu has opened or closed. */
export const noteOverlayChange = overlayChanges.notify;

/** Call it when a touch begins. */
export function noteTouch(start: TouchStart) {
  const now = performance.now();
  const delay = now - start.at;
  const at = delay > 0 && delay < LONGEST_DELAY ? start.at : now;
  const isTappingOn = lastTap?.control.rules.repeats && at - lastTap.at < REST_MS;
  lastTouch = { ...start, at, since: isTappingOn ? lastTap!.since : at };
}

/** The last tap, if it was in the same place. */
function tapBefore({ x, y, reach }: Touch) {
  if (!lastTap) return undefined;
  const distance = Math.max(Math.abs(lastTap.x - x), Math.abs(lastTap.y - y));
  return distance <= Math.min(lastTap.reach, reach) ? lastTap : undefined;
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
  private cancelDelay = () => {};
  private readonly setVeil: (veil: Veil) => void;

  constructor(setVeil: (veil: Veil) => void) {
    this.setVeil = setVeil;
  }

  /** Call it after each rendering. */
  follow(view: ViewInstance | null, rules: TapRules) {
    const [now, before] = [rules.actsOn, this.rules.actsOn];
    this.view = view;
    this.rules = rules;

    const isOther = now?.id !== before?.id;
    const isDearer = toCents(now?.price) > toCents(before?.price);
    const isBack = now?.available === true && !before?.available;
    // Another variant of the item is the shopper's own choice, whatever it costs.
    const isReplaced = now?.item !== before?.item || (isDearer && !isOther);
    if (now?.item && before?.item && isReplaced) {
      this.heardAt = performance.now() + HEARD_MS;
      this.come(NOTICED_MS);
    } else if (isOther || isDearer || isBack || now?.index !== before?.index) this.come();
    // The rendering may have enabled the view.
    this.delayClicks();
  }

  appear() {
    this.isMounted = true;
    this.come(this.rules.unasked ? NOTICED_MS : undefined);
    const unsubscribe = overlayChanges.subscribe(() => this.uncover());
    return () => {
      this.isMounted = false;
      unsubscribe();
    };
  }

  /** Whoever has bid in a sheet bids on beneath it, as if both buttons were the same. */
  private uncover() {
    const { repeats, actsOn } = this.rules;
    const isSame = lastPressed === this || (actsOn && actsOn.id === lastPressed?.rules.actsOn?.id);
    if (!repeats || !isSame) this.come();
  }

  /** What is there now is new to the shopper. */
  private come(wait = this.rules.actsOn ? HALF_A_SECOND : 0) {
    this.cameAt = performance.now();
    this.waitFor(wait);
  }

  /** From when it came. The veil shows the long waits. */
  private waitFor(ms: number) {
    const until = this.cameAt + ms;
    if (until <= this.readyAt) return;
    this.readyAt = until;
    this.delayClicks();
    const remaining = until - performance.now();
    if (ms === NOTICED_MS && remaining > 0) this.setVeil({ until, ms: remaining });
  }

  press(event: GestureResponderEvent | undefined, handler: () => void) {
    const touch = isByTouch(event) ? lastTouch : undefined;
    const isTaken = touch ? this.takes(touch, tapBefore(touch)) : this.isHeard();
    if (touch) lastTap = { ...touch, control: this };
    if (!isTaken) return;

    currentPress = { touch, at: touch?.at ?? performance.now() };
    queueMicrotask(() => (currentPress = undefined));
    lastPressed = this;
    presses.notify();
    handler();
  }

  /** `before` is the tap before it in the same place. */
  private takes({ at }: Touch, before: typeof lastTap) {
    const { repeats, actsOn } = this.rules;
    if (before && before.at < this.cameAt && this.cameAt < before.at + NOTICED_MS) {
      const { rules } = before.control;
      const wasBid = rules.repeats && rules.actsOn;
      this.waitFor(wasBid && !repeats ? NOTICED_MS : HALF_A_SECOND);
    }
    if (at < this.readyAt) return false;
    if (repeats || !before || at >= before.at + HALF_A_SECOND) return true;
    // Two boxes can be ticked in quick succession, but nothing is bought by a slip of the finger.
    return before.control !== this && before.control.isMounted && !actsOn;
  }

  private isHeard() {
    if (performance.now() >= this.heardAt) return true;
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

/** Applies the rules to a pressable view. Call its handler through `control.press`, and draw the veil. */
export function useTapRules(view: RefObject<ViewInstance | null>, rules: TapRules) {
  const [veil, setVeil] = useState<Veil>();
  const [control] = useState(() => new Control(setVeil));
  useLayoutEffect(() => control.follow(view.current, rules));
  useLayoutEffect(() => control.appear(), [control]);
  useEffect(() => {
    const timer = veil && setTimeout(() => setVeil(undefined), veil.ms);
    return () => clearTimeout(timer);
  }, [veil]);
  return { control, veil };
}
