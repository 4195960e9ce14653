import type { CartType } from '@/foundation/constants/kinds';

/** The draft of the gift messages that were typed in the checkout of this cart. */
export const giftDraft = (cart: CartType | undefined) => `gift messages, ${cart}`;
