import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { DrawerNavigation } from '@/navigation/drawer/DrawerNavigation';
import { ROOT_ROUTES } from './rootRoutes';
import { pageOf, pagesOf, STACK_OPTIONS } from './routeTable';

const Stack = createNativeStackNavigator();

const Frame = pageOf({ screen: DrawerNavigation });
const PAGES = pagesOf(ROOT_ROUTES);

const OPTIONS: NativeStackNavigationOptions = {
  ...STACK_OPTIONS,
  // Also over the walkthrough: on the tabs, a swipe from the edge opens the drawer.
  gestureEnabled: false,
  orientation: 'portrait_up',
  statusBarStyle: 'dark',
};

export function RootStack() {
  return (
    <Stack.Navigator screenOptions={OPTIONS}>
      <Stack.Screen name="DrawerNavigation" component={Frame} />
      {PAGES.map((page) => (
        <Stack.Screen key={page.name} {...page} />
      ))}
    </Stack.Navigator>
  );
}
