/** A page that has not moved for this long is at rest. */
export const SCROLL_REST_MS = 300;

let scrolledAt = -Infinity;

/** For the `onScroll` of a page whose carousels should not turn by themselves while it moves. */
export function noteScroll() {
  scrolledAt = Date.now();
}

// A clock that is set back must not stop the carousels.
export const isScrolling = () => Math.abs(Date.now() - scrolledAt) < SCROLL_REST_MS;
