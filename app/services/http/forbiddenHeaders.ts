/** A phone lets the app set every header. */
export const forbiddenHeaders: readonly string[] = [];
