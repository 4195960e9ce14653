import type { ViewInstance } from 'react-native';
import { isWithinReach } from './listScroll.web';

interface Stop {
  control: HTMLElement;
  row: Element | null;
  /** The rows that can take the place of its own. */
  neighbours: Element[];
  /** The dialog or menu that holds it. */
  cover: Element | null;
  /** Of the browser's history. Two pages can have one address. */
  page: unknown;
}

/** Where the focus has been, the latest last. */
let trail: Stop[] = [];
/** The shopper has left the controls, by a click beside them or with the Tab key. */
let isReleased = false;
let isPointing = false;
let isTabbing = false;
let isReturning = false;

const FOCUSABLE = '[tabindex="0"]:not(:disabled)';

function isLost() {
  const focused = document.activeElement;
  return !focused || focused === document.body || !isWithinReach(focused);
}

const pageId = () => (history.state as { id?: unknown } | null)?.id;

function noteStop(control: HTMLElement) {
  isReleased = false;
  const row = control.closest('[role=listitem]');
  const neighbours = [row?.nextElementSibling, row?.previousElementSibling].filter(
    (other) => !!other,
  );
  const cover = control.closest('[role=dialog], [role=menu]');
  const earlier = trail.filter((stop) => stop.control !== control && stop.control.isConnected);
  trail = [...earlier.slice(-30), { control, row, neighbours, cover, page: pageId() }];
}

/** Whether a field may have the focus again: on a touch screen, that would raise the keyboard. */
const mayReturnTo = (control: HTMLElement) =>
  !control.matches('input, textarea') || (isTabbing && !control.matches('[role=searchbox]'));

/**
 * A browser drops the focus when its control is disabled, covered or removed, and the Tab key would
 * start at the top of the page. This gives it back to the control once that is within reach again, or
 * to the next row, or to what had it before a sheet, a menu or another page opened.
 */
function recoverFocus() {
  let hasClosed = false;
  while (!isReleased && isLost()) {
    const stop = trail.at(-1);
    if (!stop) return;
    const { control, row, neighbours, cover, page } = stop;
    if (control.isConnected) {
      // Who points at things doesn't look for the focus after another page.
      if (isPointing && !control.checkVisibility()) trail = [];
      if (control.matches(':disabled') || !isWithinReach(control) || !mayReturnTo(control)) return;
      isReturning = true;
      control.focus({ preventScroll: true });
      isReturning = false;
      if (!isLost()) return;
    } else {
      // What has come in the control's place in its own row is one press of the Tab key away.
      const next = row?.isConnected ? null : neighbours.find((other) => other.isConnected);
      const successor = next?.querySelector<HTMLElement>(FOCUSABLE);
      if (successor) return successor.focus({ preventScroll: true });
      hasClosed ||= cover ? !cover.isConnected : page !== pageId() && !isPointing;
      // Elsewhere on the page, the next press of the key would do something else.
      if (!hasClosed) return;
    }
    trail.pop();
  }
}

let isRecovering = false;

/** A frame later, when what has opened is drawn and what was covered is within reach again. */
function recoverSoon() {
  if (isRecovering) return;
  isRecovering = true;
  requestAnimationFrame(() => {
    isRecovering = false;
    recoverFocus();
  });
}

/** Until the returned function is called, the focus is given back wherever a browser drops it. */
export function followFocus() {
  const stop = new AbortController();
  const options = { capture: true, signal: stop.signal };
  window.addEventListener('focusin', ({ target }) => noteStop(target as HTMLElement), options);
  window.addEventListener('focusout', recoverSoon, options);
  window.addEventListener(
    'pointerdown',
    ({ target }) => {
      isPointing = true;
      isTabbing = false;
      isReleased = !document.activeElement?.contains(target as Node) || isLost();
    },
    options,
  );
  window.addEventListener(
    'keydown',
    ({ key }) => {
      isPointing = false;
      // It may leave the page for the browser's own controls.
      if (key === 'Tab') isTabbing = isReleased = true;
    },
    options,
  );
  // The address can change after the page has.
  window.addEventListener('popstate', recoverSoon, options);
  const changes = new MutationObserver(recoverSoon);
  changes.observe(document.body, {
    attributeFilter: ['disabled', 'tabindex', 'inert', 'aria-hidden', 'style'],
    childList: true,
    subtree: true,
  });
  return () => {
    stop.abort();
    changes.disconnect();
  };
}

/** The open sheet or dialog on top, or the chosen entry of the menu there, else the first. */
function topCover() {
  const covers = document.querySelectorAll<HTMLElement>('[role=dialog], [role=menu]');
  const top = Array.from(covers).findLast((cover) => !cover.closest('[inert]'));
  if (!top?.matches('[role=menu]')) return top;
  return ['[aria-selected=true]', FOCUSABLE]
    .map((entry) => top.querySelector<HTMLElement>(entry))
    .find(Boolean);
}

export const isFocusReturning = () => isReturning;

/** The press that leads to a heading also scrolls there. */
export function moveFocus(target: ViewInstance | null) {
  if (!(target instanceof HTMLElement)) return;
  const isHeading = target.matches('[role=heading], h1, h2, h3');
  if (isHeading) target.tabIndex = -1;
  target.focus({ preventScroll: isHeading });
}

export const hasFocus = (view: ViewInstance | null) =>
  view instanceof HTMLElement && view.contains(document.activeElement);

export function watchFocusLeave(view: ViewInstance | null, onLeave: () => void) {
  if (!(view instanceof HTMLElement)) return undefined;
  const listener = ({ relatedTarget }: FocusEvent) => {
    if (relatedTarget instanceof Node && !view.contains(relatedTarget)) onLeave();
  };
  view.addEventListener('focusout', listener);
  return () => view.removeEventListener('focusout', listener);
}

export function takeFocus(cover?: ViewInstance | null) {
  const opener = isReleased ? undefined : trail.at(-1);

  if (cover instanceof HTMLElement) {
    cover.querySelector<HTMLElement>(FOCUSABLE)?.focus({ preventScroll: true });
  } else {
    // A frame later, when it has been drawn. A field in it may have the focus by then.
    requestAnimationFrame(() => {
      const top = topCover();
      if (!top?.contains(document.activeElement)) top?.focus({ preventScroll: true });
    });
  }
  return () => {
    if (!opener) return;
    const place = trail.indexOf(opener);
    if (place >= 0) trail.splice(place + 1);
    isReleased = false;
    recoverSoon();
  };
}
