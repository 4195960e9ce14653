/*
 * What is chosen on the open pages, so that it outlasts a reload in the browser. A phone never
 * reloads a page by itself.
 */

/** What was chosen on this page when the browser was reloaded, until the page has another choice. */
export const keptChoice: (page: string) => string | undefined = () => undefined;

/** For an effect: returns the way to forget the choice, once the page is left. */
export const keepChoice: (page: string, choice: string | undefined) => () => void = () => () => {};

/** At a sign-out: forgets what was chosen before the reload on pages that have not been opened since. */
export const forgetEarlierChoices = () => {};
