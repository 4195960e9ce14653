/* A phone looks after the focus and the keys of a hardware keyboard by itself. */

/**
 * Lets the usual keys press every kind of control and move within groups, rings the focused one and
 * gives a lost focus back, be it after a response, a sheet or another page, until the returned
 * function is called.
 */
export const controlByKeys = () => () => {};
