/* A window is low above all when the page is enlarged: by 400 %, a laptop's is 256 points high. */
import { navigationRef } from '@/foundation/navigation/navigationService';
import { isFieldInUse } from './keyboard';

const LOW = 480;
/** With less left to scroll, the returning bars would push the page back and forth. */
const ROOM = 200;

export const leavesLowWindow: object = { dataSet: { leavesLowWindow: true } };

const STYLE = '[data-bars-away] [data-leaves-low-window] { display: none !important }';

const isOfPage = (view: EventTarget | null): view is HTMLElement =>
  view instanceof HTMLElement && !view.closest('[role=dialog]');

export function watchLowWindow() {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);

  const offsets = new WeakMap<Element, number>();
  let isLow = false;
  const move = (isAway: boolean) =>
    document.documentElement.toggleAttribute('data-bars-away', isAway);
  const bringBack = () => move(false);

  function onResize() {
    const isLowNow = window.innerHeight < LOW;
    // An on-screen keyboard makes the window low for a moment.
    if (!isLowNow || !isFieldInUse()) isLow = isLowNow;
    if (!isLow) bringBack();
  }

  function onScroll({ target: page }: Event) {
    if (!isLow || !isOfPage(page) || page.clientWidth < window.innerWidth / 2) return;
    const distance = page.scrollTop - (offsets.get(page) ?? 0);
    offsets.set(page, page.scrollTop);
    if (distance < 0) bringBack();
    else if (distance > 0 && page.scrollHeight - page.clientHeight > ROOM) move(true);
  }

  /** The bars may leave so little of the page that the wheel is turned over them. */
  function onWheel({ target, deltaY }: WheelEvent) {
    if (isLow && deltaY !== 0 && isOfPage(target)) move(deltaY > 0);
  }

  onResize();
  window.addEventListener('resize', onResize);
  window.addEventListener('scroll', onScroll, { capture: true, passive: true });
  window.addEventListener('wheel', onWheel, { passive: true });
  const stopFollowing = navigationRef.addListener('state', bringBack);
  return () => {
    window.removeEventListener('resize', onResize);
    window.removeEventListener('scroll', onScroll, { capture: true });
    window.removeEventListener('wheel', onWheel);
    stopFollowing();
    bringBack();
    style.remove();
  };
}
