import type { delayClicks as Phone } from './delayClicks';

export const delayClicks: typeof Phone = (view, ms, isEnabled) => {
  // A screen reader would call the control unavailable.
  if (!navigator.webdriver || !(view instanceof HTMLElement)) return () => {};
  view.setAttribute('aria-disabled', 'true');
  const timer = setTimeout(() => {
    if (isEnabled()) view.removeAttribute('aria-disabled');
  }, ms);
  return () => clearTimeout(timer);
};
