/*
 * Renders two components as the routes of a native stack and returns the moves between them.
 * `Below` is listed first, so it is the initial route; `uncover` goes back, so it needs a `cover`
 * before it.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';

type Routes = { Below: undefined; Above: undefined };

const Stack = createNativeStackNavigator<Routes>();
const Empty = () => null;

/** The smallest stack in which a screen can lose and regain the front. */
export async function renderTwoScreens(
  Below: ComponentType,
  Above: ComponentType = Empty,
  wrapper?: ComponentType<{ children: ReactNode }>,
) {
  // Drives the navigation from outside the tree. It works only once the container has mounted,
  // hence the awaited render before the moves are returned.
  const navigation = createNavigationContainerRef<Routes>();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Below" component={Below} />
        <Stack.Screen name="Above" component={Above} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper },
  );
  return {
    cover: () => act(async () => navigation.navigate('Above')),
    uncover: () => act(async () => navigation.goBack()),
  };
}
