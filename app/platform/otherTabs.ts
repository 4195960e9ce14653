/** Call it when a customer has signed in or out. A phone has one window, and does nothing. */
export const reloadOtherTabs: () => void = () => {};
