/*
 * Shoppers double-tap, and screens change under their fingers. So a tap does only what it was aimed at:
 *
 * 1. A double tap is one tap. Its second half can press another control only if that was there before.
 *    Whoever taps again because a page is slow to come presses nothing that has only just come.
 * 2. A control with `actsOn` ignores taps for half a second after its subject has changed.
 * 3. A `deliberate` control that comes to where somebody is tapping is greyed, and takes no tap, until
 *    the finger has rested for a second and a half. Some tap in several places in turn.
 * 4. `useAtTouch` gives the value that was displayed when the finger came down, or some time before.
 *
 * Presses by keyboard or screen reader come without a touch, and only one rule holds for them: while
 * nobody can have heard that another `item` has taken the control's place, or that its price has risen,
 * a press only tells so.
 */
import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import type { GestureResponderEvent, ViewInstance } from 'react-native';
import { createListeners } from '@/foundation/listeners';
import { showSnackbar } from '@/foundation/messages/messages';
import { showAmount, toCents } from '@/foundation/money';
import type { Amount } from '@/foundation/records/common';
import { delayClicks } from '@/platform/delayClicks';
import type { TouchStart } from '@/platform/touchStarts';

const HALF_A_SECOND = 500;
/** Whoever taps on sooner than this, where they have tapped before, has not read what is there now. */
export const REST_MS = 1500;
/** Screen readers take this long to say what is new, one thing after another. */
const HEARD_MS = 2500;
const SAME_MOMENT = 50;
const NEAR = 40;
/** A fingertip also hits a control from just outside its frame. */
const FINGERTIP = 10;
const SAME_PLACE_FOR_A_MOUSE = 5;
/** Some phones timestamp touches with another clock. Then the delay looks longer than this. */
const LONGEST_DELAY = 1000;
const VALUES_KEPT = 100;

/** What a control buys, removes or switches. */
export interface Subject {
  id: string | number | null | undefined;
  /** Where the screen itself replaces what is for sale: the same for all variants to pick from. */
  item?: string;
  price?: Amount | null;
  available?: boolean;
  /** The index in its list: when an entry leaves, others come under the finger. */
  place?: number;
}

export interface TapRules {
  /** For controls made for quick repetition, such as steppers. */
  repeats?: boolean;
  /** For controls that spend, remove or switch. */
  actsOn?: Subject;
  /** For what nobody should press by merely tapping on, such as a payment that offers itself. */
  deliberate?: boolean;
  /**
   * For an offer in a sheet that opens by itself, while the finger may be on its way to something else:
   * it is greyed for its first second and a half, wherever the shopper has tapped.
   */
  unasked?: boolean;
  disabled?: boolean | null;
}

type Place = Pick<TouchStart, 'x' | 'y'>;

interface Touch extends TouchStart {
  /** The enabled controls near it when it began, and where they were. */
  around: Map<Control, DOMRect>;
  pressed?: Control;
  /** The first tap of the double tap to which this one belongs. */
  first?: Touch;
  /** The press of some control from which the shopper has gone on tapping here without a rest. */
  goesOnFrom?: Touch;
}

const controls = new Set<Control>();
let lastTouch: Touch | undefined;
/** All since the shopper has last rested, or closed something. */
let touches: Touch[] = [];
/** When the first touch after the latest rest began. */
let tappingSince = -Infinity;
/** When the shopper last reached for a place that none of these had touched. */
let movedAt = -Infinity;

const presses = createListeners();
let lastPressed: Control | undefined;

/** Set while a press is handled and its changes are rendered. */
let currentPress: { touch?: Touch; at: number } | undefined;

export const latestTouch = (): Place | undefined => lastTouch;

const isWithin = (distance: number, a: Place, b: Place) =>
  Math.abs(a.x - b.x) <= distance && Math.abs(a.y - b.y) <= distance;

const reaches = (frame: DOMRect | undefined, { x, y }: Place, margin: number) =>
  frame !== undefined &&
  x >= frame.left - margin &&
  x <= frame.right + margin &&
  y >= frame.top - margin &&
  y <= frame.bottom + margin;

function pressableAround(place: Place) {
  const around: Touch['around'] = new Map();
  for (const control of controls) {
    const frame = control.rules.disabled ? undefined : control.view?.getBoundingClientRect?.();
    if (frame && reaches(frame, place, NEAR + FINGERTIP)) around.set(control, frame);
  }
  return around;
}

/** Call it when a touch begins. */
export function noteTouch({ x, y, byMouse, ...start }: TouchStart) {
  const now = performance.now();
  const delay = now - start.at;
  const at = delay > 0 && delay < LONGEST_DELAY ? start.at : now;

  const previous = lastTouch;
  const touch: Touch = { x, y, at, byMouse, around: pressableAround({ x, y }) };
  const gap = previous ? at - previous.at : Infinity;
  if (gap >= REST_MS) {
    touches = [];
    tappingSince = at;
  }
  const before = touches.findLast((earlier) => isWithin(NEAR, earlier, touch));
  if (before) touch.goesOnFrom = before.goesOnFrom;
  else movedAt = at;
  touches.push(touch);
  if (byMouse) {
    if (clicked && isWithin(SAME_PLACE_FOR_A_MOUSE, clicked, touch)) blockClickAt(clicked);
  } else if (gap < HALF_A_SECOND && isWithin(NEAR, previous!, touch)) {
    touch.first = previous!.first ?? previous;
  }
  lastTouch = touch;
}

/** Half a second is too short to read it, and a mouse has a view of its own for this. */
const hasJustCome = (control: Control, { at, byMouse, goesOnFrom }: Touch) =>
  !byMouse &&
  !control.rules.repeats &&
  goesOnFrom !== undefined &&
  goesOnFrom.pressed !== control &&
  control.cameAt >= goesOnFrom.at &&
  at < control.cameAt + HALF_A_SECOND;

function isSecondHalf(touch: Touch, control: Control) {
  const { first } = touch;
  if (!first) return false;
  if (first.pressed === control) return !control.rules.repeats;

  const hasUncoveredOthers = first.pressed !== undefined && !controls.has(first.pressed);
  if (hasUncoveredOthers || control.cameAt >= first.at) return true;
  return !reaches(first.around.get(control), touch, FINGERTIP);
}

/** Call it when a sheet, loader or menu has opened or closed. */
export function noteOverlayChange() {
  const now = performance.now();
  // A new sheet's own controls have come already. By now they are sliding, so their frames mislead.
  controls.forEach((control) => {
    if (now - control.cameAt > SAME_MOMENT && !control.takesOver()) control.come();
  });
}

/*
 * The second half of a mouse's double click hits an invisible view over the place of the first. So it
 * can't focus a field either, and browser automation waits until the view has gone.
 */
const listeners = createListeners();
let clicked: Place | undefined;
let clickTimer: ReturnType<typeof setTimeout> | undefined;

export const SECOND_CLICK = {
  reach: SAME_PLACE_FOR_A_MOUSE,
  place: () => clicked,
  subscribe: listeners.subscribe,
};

function blockClickAt(place: Place | undefined) {
  clearTimeout(clickTimer);
  clicked = place;
  if (place) clickTimer = setTimeout(() => blockClickAt(undefined), HALF_A_SECOND);
  listeners.notify();
}

/** In a browser the event is a click, whose `detail` is 0 if it came from the keyboard. */
function isByTouch(event: GestureResponderEvent | undefined) {
  const { detail, changedTouches } = (event?.nativeEvent ?? {}) as {
    detail?: number;
    changedTouches?: unknown[];
  };
  return (detail ?? changedTouches?.length ?? 0) > 0;
}

const NOTHING: Subject = { id: undefined };

const isDearer = (now = NOTHING, before = NOTHING) =>
  now.price !== before.price && toCents(now.price) > toCents(before.price);

const isRiskier = (now = NOTHING, before = NOTHING) =>
  now.id !== before.id || isDearer(now, before) || (now.available === true && !before.available);

class Control {
  view?: ViewInstance | null;
  rules: TapRules = {};
  /** When it appeared, was uncovered or began to act on something else. */
  cameAt = -Infinity;
  private readyAt = -Infinity;
  private replacedAt = -Infinity;
  /** What has taken the place of another item, or costs more than it did, is one, too. */
  private isUnaskedOffer = false;
  private greyTimer?: ReturnType<typeof setTimeout>;
  private cancelDelay = () => {};
  private readonly setGreyedFor: (ms: number) => void;

  constructor(setGreyedFor: (ms: number) => void) {
    this.setGreyedFor = setGreyedFor;
  }

  /** A change by the shopper's own press needs no wait, unless another entry has moved here. */
  follow(view: ViewInstance | null, rules: TapRules) {
    const { actsOn: before, disabled: wasDisabled } = this.rules;
    const [item, itemBefore] = [rules.actsOn?.item, before?.item];
    const isDearerNow = !currentPress && isDearer(rules.actsOn, before);
    if (item && itemBefore && (item !== itemBefore || isDearerNow)) {
      this.replacedAt = performance.now();
    }
    const isNewHere = !controls.has(this) || rules.actsOn?.place !== before?.place;
    this.view = view;
    this.rules = rules;
    controls.add(this);
    if (isNewHere || (!currentPress && isRiskier(rules.actsOn, before))) this.come(true);
    else if (wasDisabled !== rules.disabled) this.showWait();
  }

  leave() {
    controls.delete(this);
    clearTimeout(this.greyTimer);
    if (lastTouch?.pressed === this && !this.rules.repeats) touches = [lastTouch];
  }

  come(waits = !currentPress) {
    this.cameAt = performance.now();
    const { unasked, deliberate } = this.rules;
    const isReplaced = this.cameAt - this.replacedAt < SAME_MOMENT;
    this.isUnaskedOffer = unasked || (deliberate === true && isReplaced);
    if (this.isUnaskedOffer) this.readyAt = this.cameAt + REST_MS;
    else if (waits && this.rules.actsOn) this.readyAt = this.cameAt + HALF_A_SECOND;
    this.showWait();
  }

  private latestTouch(margin: number) {
    const frame = this.view?.getBoundingClientRect?.();
    return touches.findLast((touch) => reaches(frame, touch, margin));
  }

  /** Whoever has bid in a sheet can bid on beneath it, as if the first press had been there. */
  takesOver() {
    const { repeats, actsOn } = this.rules;
    const press = repeats && actsOn ? this.latestTouch(FINGERTIP)?.goesOnFrom : undefined;
    if (!press || press.pressed?.rules.actsOn?.id !== actsOn?.id) return false;
    press.pressed = this;
    return true;
  }

  /** Whether the shopper has been tapping on since before it came, and nowhere else. */
  private isUnread({ goesOnFrom }: Touch) {
    const readableAt = Math.max(this.cameAt, this.readyAt);
    const isAimed = !goesOnFrom || goesOnFrom.at > readableAt || movedAt > readableAt;
    return this.rules.deliberate && !isAimed;
  }

  private showWait() {
    const now = performance.now();
    const touch = this.rules.deliberate ? this.latestTouch(NEAR) : undefined;
    const isGreyed = touch && this.isUnread(touch);
    const greyedUntil = Math.max(
      isGreyed ? lastTouch!.at + REST_MS : 0,
      this.isUnaskedOffer ? this.readyAt : 0,
    );
    const greyedFor = Math.max(0, greyedUntil - now);
    this.setGreyedFor(greyedFor);
    clearTimeout(this.greyTimer);
    if (greyedFor) this.greyTimer = setTimeout(() => this.showWait(), greyedFor);

    const remaining = Math.max(greyedFor, this.readyAt - now);
    if (remaining <= 0) return;
    this.cancelDelay();
    this.cancelDelay = delayClicks(this.view, remaining, () => !this.rules.disabled);
  }

  press(event: GestureResponderEvent | undefined, handler: () => void) {
    const touch = isByTouch(event) ? lastTouch : undefined;
    if (touch) {
      if (isSecondHalf(touch, this) || hasJustCome(this, touch)) return;
      touch.first = undefined;
      if (this.isUnread(touch)) return this.showWait();
      touch.pressed = this;
      if (touch.goesOnFrom?.pressed !== this) touch.goesOnFrom = touch;
      if (touch.at < this.readyAt) return this.showWait();
      if (touch.byMouse && !this.rules.repeats) blockClickAt(touch);
    } else if (performance.now() < this.replacedAt + HEARD_MS) {
      const price = showAmount(this.rules.actsOn?.price);
      showSnackbar(`This has just changed${price && ` to ${price}`}. Please press again.`);
      return;
    }

    currentPress = { touch, at: touch?.at ?? performance.now() };
    // By then, React has rendered what the handler has changed.
    queueMicrotask(() => (currentPress = undefined));
    lastPressed = this;
    presses.notify();
    handler();
  }
}

/**
 * Applies the rules to a pressable view. Call its handler through `control.press`, and grey it while
 * `greyedFor`, which is how long that takes, is above 0.
 */
export function useTapRules(view: RefObject<ViewInstance | null>, rules: TapRules) {
  const [greyedFor, setGreyedFor] = useState(0);
  const [control] = useState(() => new Control(setGreyedFor));
  useLayoutEffect(() => control.follow(view.current, rules));
  useLayoutEffect(() => () => control.leave(), [control]);
  return { control, greyedFor };
}

/** Counts how often the control that had brought the `problem` about is pressed again, in vain. */
export function useFurtherTries(problem: string | null | undefined) {
  const [tries, setTries] = useState(0);
  useEffect(() => {
    const cause = lastPressed;
    if (!problem) return;
    // Only then is it known whether the press has solved it: a sheet redraws after its page.
    let timer: ReturnType<typeof setTimeout>;
    const unsubscribe = presses.subscribe(() => {
      if (lastPressed !== cause) return;
      clearTimeout(timer);
      timer = setTimeout(() => setTries((count) => count + 1), SAME_MOMENT);
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [problem]);
  return tries;
}

/** In a press handler, before the first `await`: by a finger, not a keyboard or screen reader. */
export const isPressByTouch = () => currentPress?.touch !== undefined;

/** In a press handler, too: how long ago the shopper could last read what they are pressing. */
export const msSinceRest = () =>
  REST_MS + (currentPress?.touch ? currentPress.touch.at - tappingSince : 0);

/**
 * The returned function gives the `value` that was displayed when the finger came down, or so many
 * milliseconds before. Call it in a press handler before the first `await`; elsewhere it gives the
 * latest value.
 */
export function useAtTouch<Value>(value: Value) {
  const shown = useRef([{ value, since: -Infinity }]);

  useLayoutEffect(() => {
    if (shown.current.at(-1)?.value === value) return;
    shown.current = [...shown.current, { value, since: performance.now() }].slice(-VALUES_KEPT);
  }, [value]);

  return (msBefore = 0) => {
    const moment = (currentPress?.at ?? Infinity) - msBefore;
    return (shown.current.findLast(({ since }) => since <= moment) ?? shown.current[0]!).value;
  };
}
