/** Without a fallback, a browser sets a missing or still loading family in a serif. */
export const fontStack = (family: string) =>
  `"${family}", system-ui, Roboto, Helvetica, Arial, sans-serif`;
