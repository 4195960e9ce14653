/** A style that cuts off what overhangs a view. */
export const cutOff = { overflow: 'hidden' } as const;
