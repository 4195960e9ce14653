import type { ViewInstance } from 'react-native';

// These are no native elements, and react-native-web gives only buttons all their keys.
const PRESSED_BY: Record<string, string | undefined> = {
  ' ': '[role=checkbox], [role=radio], [role=switch], [role=tab], [role=menuitem]',
  Enter: '[role=link]:not([href])',
};

export function pressControlsByKey() {
  function listener(event: KeyboardEvent) {
    const { target, key, repeat } = event;
    const controls = PRESSED_BY[key];
    if (!controls || !(target instanceof HTMLElement) || !target.matches(controls)) return;
    event.preventDefault();
    if (!repeat) target.click();
  }
  window.addEventListener('keydown', listener, { capture: true });
  return () => window.removeEventListener('keydown', listener, { capture: true });
}

/** The open sheet or dialog on top. */
const topDialog = () =>
  Array.from(document.querySelectorAll<HTMLElement>('[role=dialog]')).findLast(
    (dialog) => !dialog.closest('[inert]'),
  );

function isLost(focus: Element | null) {
  return !focus || focus === document.body || focus.closest('[inert], [aria-hidden=true]') !== null;
}

/** At once, or as soon as the control is enabled again, unless something else has the focus. */
function returnFocusTo(opener: HTMLElement) {
  const isBack = () => {
    if (isLost(document.activeElement)) opener.focus({ preventScroll: true });
    return !isLost(document.activeElement);
  };
  if (isBack()) return;
  const watch = new MutationObserver(() => {
    if (isBack()) watch.disconnect();
  });
  watch.observe(opener, { attributeFilter: ['disabled', 'tabindex'] });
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
