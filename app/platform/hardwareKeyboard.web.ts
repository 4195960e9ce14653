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

export function borrowFocus(cover?: ViewInstance | null) {
  // Not from a field: getting the focus back would wipe its error and raise a touch keyboard.
  const lender = document.querySelector<HTMLElement>(':focus-visible:not(input, textarea)');
  if (!lender) return () => {};

  if (cover instanceof HTMLElement) {
    cover.querySelector<HTMLElement>('[tabindex="0"]')?.focus({ preventScroll: true });
  }
  // A frame later, when the page is within reach again.
  return () => {
    requestAnimationFrame(() => {
      const holder = document.activeElement;
      if (holder === document.body || holder?.closest('[aria-hidden=true]')) {
        lender.focus({ preventScroll: true });
      }
    });
  };
}
