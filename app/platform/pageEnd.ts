/** Asked when the page ends: by a reload, for example. An app that is closed can't say anything more. */
export const keepAtPageEnd: (messageOf: () => string | undefined) => void = () => {};

/** What the last page has kept for the shopper, once. */
export const takeKeptMessage: () => string | undefined = () => undefined;
