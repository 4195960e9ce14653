import type { ViewInstance } from 'react-native';

// These are no native elements, and react-native-web gives only buttons all their keys.
const PRESSED_BY: Record<string, string | undefined> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]:not([href])',
};

const STEPS: Record<string, number | undefined> = {
  ArrowLeft: -1,
  ArrowUp: -1,
  ArrowRight: 1,
  ArrowDown: 1,
};

/** Only the focus moves: choosing may cost something, and takes a key of its own. */
function moveInGroup(control: HTMLElement, step: number) {
  const role = control.getAttribute('role');
  const group = control.closest('[role=radiogroup], [role=tablist], [role=menu]');
  const controls = Array.from(
    group?.querySelectorAll<HTMLElement>(`[role=${role}][tabindex="0"]`) ?? [],
  );
  controls.at((controls.indexOf(control) + step) % controls.length)?.focus();
  return controls.length > 0;
}

// Over the control's content and inside its edges, where no picture, row or rounded card hides it.
const FOCUSED = ':is(button, div[role]:not([dir]))[tabindex="0"]:focus-visible';
const FOCUS_RING = `
${FOCUSED} { outline: 0 }
${FOCUSED}::after { content: ""; position: absolute; inset: 0; pointer-events: none;
  border: 2px solid #1c1c1e; border-radius: inherit; box-shadow: inset 0 0 0 2px #fff }
`;

// There a browser replaces backgrounds and text colours, but not those of drawings.
const FORCED_COLORS = `@media (forced-colors: active) {
  [aria-checked=true], [aria-selected=true] { outline: 3px solid Highlight; outline-offset: -3px }
  svg [stroke]:not([stroke=none]) { stroke: CanvasText }
  svg [fill="#1c1c1e" i] { fill: CanvasText }
}`;

export function controlByKeys() {
  const style = document.createElement('style');
  style.textContent = FOCUS_RING + FORCED_COLORS;
  document.head.append(style);

  function listener(event: KeyboardEvent) {
    const { target, key, repeat } = event;
    if (!(target instanceof HTMLElement)) return;
    const step = target.matches('[role=radio], [role=tab], [role=menuitem]') && STEPS[key];
    if (step) {
      if (moveInGroup(target, step)) event.preventDefault();
      return;
    }
    // Held down, it would press a button thirty times a second.
    if (repeat && key === 'Enter' && target.matches('button')) event.preventDefault();
    const controls = PRESSED_BY[key];
    if (!controls || !target.matches(controls)) return;
    event.preventDefault();
    if (!repeat) target.click();
  }
  window.addEventListener('keydown', listener, { capture: true });
  window.addEventListener('focusout', keepFocus, { capture: true });
  return () => {
    window.removeEventListener('keydown', listener, { capture: true });
    window.removeEventListener('focusout', keepFocus, { capture: true });
    style.remove();
  };
}

/** A browser takes the focus from a disabled button, though this one may only wait for a response. */
function keepFocus({ target, relatedTarget }: FocusEvent) {
  if (!relatedTarget && target instanceof HTMLButtonElement && target.disabled) {
    returnFocusOnceEnabled(target);
  }
}

/** The open sheet or dialog on top. */
const topDialog = () =>
  Array.from(document.querySelectorAll<HTMLElement>('[role=dialog]')).findLast(
    (dialog) => !dialog.closest('[inert]'),
  );

function isLost(focus: Element | null) {
  return !focus || focus === document.body || focus.closest('[inert], [aria-hidden=true]') !== null;
}

/** Whether anything has the focus, be it something else than the control. */
function hasFocusAgain(control: HTMLElement) {
  if (isLost(document.activeElement)) control.focus({ preventScroll: true });
  return !isLost(document.activeElement);
}

const FOCUSABLE = '[tabindex="0"]:not(:disabled)';

let waiting: MutationObserver | undefined;

/** If the control's row leaves its list, the row that takes its place gets the focus. */
function returnFocusOnceEnabled(control: HTMLElement) {
  waiting?.disconnect();
  const row = control.closest('[role=listitem]');
  const neighbours = [row?.nextElementSibling, row?.previousElementSibling];
  const watch = new MutationObserver(() => {
    const successor = control.isConnected
      ? control
      : neighbours.find((other) => other?.isConnected)?.querySelector<HTMLElement>(FOCUSABLE);
    if (successor && hasFocusAgain(successor)) watch.disconnect();
  });
  watch.observe(row?.parentElement ?? control, {
    attributeFilter: ['disabled', 'tabindex'],
    childList: true,
    subtree: true,
  });
  waiting = watch;
}

function returnFocusTo(opener: HTMLElement) {
  if (!hasFocusAgain(opener)) returnFocusOnceEnabled(opener);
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
  const focused = document.activeElement;
  // Not from a field: getting the focus back would wipe its error and raise a touch keyboard.
  const opener =
    focused instanceof HTMLElement && !focused.matches('body, input, textarea')
      ? focused
      : undefined;

  if (cover instanceof HTMLElement) {
    cover.querySelector<HTMLElement>('[tabindex="0"]')?.focus({ preventScroll: true });
  } else {
    // A frame later, when it has been drawn. A field in it may have the focus by then.
    requestAnimationFrame(() => {
      const dialog = topDialog();
      if (!dialog?.contains(document.activeElement)) dialog?.focus({ preventScroll: true });
    });
  }
  // A frame later, when the page is within reach again.
  return () => {
    if (opener) requestAnimationFrame(() => returnFocusTo(opener));
  };
}
