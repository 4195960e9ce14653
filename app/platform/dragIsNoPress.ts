import type { ViewProps } from 'react-native';

/** Properties for a view that is swiped. Phones cancel the press under a swipe by themselves. */
export const dragIsNoPress: ViewProps = {};
