/** Names the browser's tab until the returned function is called. A phone has none. */
export const showPageTitle: (title: string) => () => void = () => () => {};
