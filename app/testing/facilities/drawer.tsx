import { View } from 'react-native';
import type { Drawer as SlidingDrawer } from 'react-native-drawer-layout';

/** The drawer without its gesture and its animation, neither of which runs under Jest. */
export const Drawer: typeof SlidingDrawer = ({ open, renderDrawerContent, children }) => (
  <>
    <View aria-hidden={open}>{children}</View>
    {renderDrawerContent()}
  </>
);
