/** A browser refuses these with an error on its console; `mobilecookie` carries the session. */
export const forbiddenHeaders: readonly string[] = ['cookie'];
