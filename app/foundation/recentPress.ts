import { navigationRef } from './navigation/navigationService';

/** What a press asks for begins within this time. */
const BEGINS_WITHIN_MS = 1000;

const pageInFront = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;

let latest = { at: -Infinity, page: pageInFront() };

export function rememberPress() {
  latest = { at: performance.now(), page: pageInFront() };
}

/** For a press that has done what it was to do, such as opening the menu. */
export function forgetPress() {
  latest.at = -Infinity;
}

/**
 * Whether the shopper has just pressed something that opened no other page, but is to do something. The request
 * doesn't tell: a purchase begins by reading the price or the cart.
 */
export const wasJustPressed = () =>
  performance.now() - latest.at < BEGINS_WITHIN_MS && latest.page === pageInFront();
