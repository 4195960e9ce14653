import type { ViewProps } from 'react-native';

/** Properties for a bar that leaves a low window to the content while the page scrolls down. */
export const leavesLowWindow: ViewProps = {};

/** Lets those bars leave and return, until the returned function is called. */
export const watchLowWindow: () => () => void = () => () => {};
