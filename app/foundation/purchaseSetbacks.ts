import { createListeners } from './listeners';

/** Tells that a press which was to pay has paid nothing, and that the screen now says why. */
export const purchaseSetbacks = createListeners();
