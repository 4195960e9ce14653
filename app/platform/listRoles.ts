import type { ViewInstance } from 'react-native';

/** Makes a recycled row an item of its list. A phone tells screen readers by itself. */
export const markAsListItem: (row: ViewInstance | null, index: number) => void = () => {};
