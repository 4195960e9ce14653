/** Phones take one family name, and fall back to the system's font by themselves. */
export const fontStack = (family: string) => family;
