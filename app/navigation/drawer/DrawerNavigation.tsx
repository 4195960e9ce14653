import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import {
  DrawerActions,
  type NavigationProp,
  type ParamListBase,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useEffect, useRef, type RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { noteOverlayChange } from '@/components/basics/taps';
import { coverPage } from '@/components/overlays/coverPage';
import { color } from '@/foundation/theme/tokens';
import { BottomNavigation } from '@/navigation/tabs/BottomNavigation';
import { outOfReach } from '@/platform/outOfReach';
import { HamburgerMenuPage } from './HamburgerMenuPage';

const Drawer = createDrawerNavigator();

const WIDTH_SHARE = 0.86;
const MAX_WIDTH = 380;

/** The main frame: the menu at the side, over the tabs. */
export function DrawerNavigation() {
  const width = Math.min(useWindowDimensions().width * WIDTH_SHARE, MAX_WIDTH);

  return (
    <Drawer.Navigator
      defaultStatus="closed"
      drawerContent={() => <Menu />}
      screenOptions={{
        headerShown: false,
        swipeEnabled: true,
        drawerType: 'front',
        drawerStyle: { width, backgroundColor: color.surface },
        overlayColor: color.scrim,
        overlayAccessibilityLabel: 'Close menu',
      }}
    >
      <Drawer.Screen name="BottomNavigation" component={TabsUnderMenu} />
    </Drawer.Navigator>
  );
}

/** The closed menu stays mounted, but out of reach of screen readers and the Tab key. */
function Menu() {
  const isOpen = useDrawerStatus() === 'open';
  const menu = useRef<ViewInstance>(null);

  return (
    <View ref={menu} style={styles.fill} {...outOfReach(!isOpen)}>
      {isOpen && <Cover menu={menu} />}
      <HamburgerMenuPage />
    </View>
  );
}

/** Stands before the menu's content, which takes the screen reader away from what had opened it. */
function Cover({ menu }: { menu: RefObject<ViewInstance | null> }) {
  const navigation = useNavigation();
  useEffect(() => coverPage(navigation, menu.current), [navigation, menu]);
  return null;
}

/** Closes the menu whenever a page covers the frame or the shopper is sent to a tab. */
function TabsUnderMenu() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { params } = useRoute();
  const isFocused = useIsFocused();
  const isMenuOpen = useDrawerStatus() === 'open';
  useEffect(() => noteOverlayChange(), [isMenuOpen]);

  useEffect(() => {
    navigation.dispatch(DrawerActions.closeDrawer());
  }, [navigation, params]);

  useEffect(() => {
    if (!isFocused) navigation.dispatch(DrawerActions.closeDrawer());
  }, [navigation, isFocused]);

  return (
    <View style={styles.fill} collapsable={false} {...outOfReach(isMenuOpen)}>
      <BottomNavigation />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
