import type { CartType } from '@/foundation/constants/kinds';

/** The draft of a gift message that was typed in the checkout of this cart. */
export const giftDraft = (cart: CartType | undefined) => `gift message, ${cart}`;
