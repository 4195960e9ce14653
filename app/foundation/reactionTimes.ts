/* How long people take. What these protect is in the guide, under "Taps". */

/** Nobody can hold back a finger that is on its way sooner than this. */
export const REACTION_MS = 300;
/** A second tap within this time is part of the first. */
export const DOUBLE_TAP_MS = 500;
/** Whoever looks has read what is new, and whoever was told it has heard it. */
export const LOOKED_MS = 700;
/** Whoever taps on does so within this time. */
export const REST_MS = 1500;
/** Even whoever taps on has noticed by then that the screen has changed. */
export const NOTICED_MS = 2200;
/** Screen readers take this long to say what is new, after the name that they are just saying. */
export const HEARD_MS = 6000;
