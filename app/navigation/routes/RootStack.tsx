import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { DrawerNavigation } from '@/navigation/drawer/DrawerNavigation';
import { ROOT_ROUTES } from './rootRoutes';
import { pageOf, pagesOf, STACK_OPTIONS } from './routeTable';

const Stack = createNativeStackNavigator();

const Frame = pageOf({ screen: DrawerNavigation });
const PAGES = pagesOf(ROOT_ROUTES);

/** `checkLogin`: the app was started by a customer. */
export function RootStack({ checkLogin }: { checkLogin: boolean }) {
  return (
    <Stack.Navigator
      screenOptions={{ ...STACK_OPTIONS, gestureEnabled: false, orientation: 'portrait_up' }}
    >
      <Stack.Screen
        name="DrawerNavigation"
        component={Frame}
        options={{ gestureEnabled: !checkLogin }}
      />
      {PAGES.map((page) => (
        <Stack.Screen key={page.name} {...page} />
      ))}
    </Stack.Navigator>
  );
}
