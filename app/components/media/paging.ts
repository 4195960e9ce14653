/* A looping pager counts its pages on for ever, in both directions; its items repeat. */

export interface Pages {
  count: number;
  loop: boolean;
}

/** The share of a page that a swipe must cover, its swing included, to turn it. */
const TURNING_SHARE = 0.3;
const SWING_SECONDS = 0.15;

export const itemIndexOf = (page: number, { count }: Pages) => ((page % count) + count) % count;

export function withinPages(position: number, { count, loop }: Pages) {
  'worklet';
  return loop ? position : Math.max(0, Math.min(position, count - 1));
}

/** The page on show and its neighbours. */
export const pagesAround = (page: number, pages: Pages) =>
  pages.count === 0
    ? []
    : [page - 1, page, page + 1].filter((near) => near === withinPages(near, pages));

/** Where a swipe ends. Distance and speed are in pages, positive towards the next one. */
export function pageAfterSwipe(page: number, distance: number, speed: number, pages: Pages) {
  'worklet';
  const reach = distance + speed * SWING_SECONDS;
  return withinPages(Math.abs(reach) > TURNING_SHARE ? page + Math.sign(reach) : page, pages);
}
