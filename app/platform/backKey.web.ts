/** The browser's Back belongs to its history; Escape is what closes things there. */
export function captureBackKey(onPress: () => void) {
  const listener = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopImmediatePropagation();
    onPress();
  };
  window.addEventListener('keydown', listener, { capture: true });
  return () => window.removeEventListener('keydown', listener, { capture: true });
}
