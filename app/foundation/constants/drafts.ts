/* The names of drafts that several pages share. */
import type { CartType } from './kinds';

/** What was typed and chosen on the way to an order. Forget it once the cart is ordered. */
export const checkoutDraft = (cart: CartType | null | undefined) => `checkout of ${cart ?? ''}`;

export const giftDraft = (cart: CartType | undefined) => `gift messages, ${cart}`;
