/** Names the browser's tab until the returned function is called. A phone reads out its pages by itself. */
export const showPageTitle: (title: string) => () => void = () => () => {};
