import type { cutOff as Phone } from './cutOff';

/** A browser would scroll a "hidden" view to a field that takes the focus while it slides in. */
export const cutOff = { overflow: 'clip' } as unknown as typeof Phone;
