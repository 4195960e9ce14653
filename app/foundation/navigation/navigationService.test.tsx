/*
 * Runs the service against a real navigation container, before and after it is mounted, and
 * compares the route names on the root stack along the way. The steps share one stack, so each
 * starts from what the last one left.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigationRef, navigationService } from './navigationService';

const Stack = createNativeStackNavigator();
const Blank = () => null;

const stack = () => navigationRef.getRootState()?.routes.map((route) => route.name);

test('commands are dropped until the routes stand, and carried out from then on', async () => {
  navigationService.navigate('Login');
  navigationService.goBack();
  navigationService.reset([{ name: 'Login' }]);
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Search" component={Blank} />
        <Stack.Screen name="Login" component={Blank} />
        <Stack.Screen name="OrderConfirmation" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Search alone stands because it is the first screen listed; the three early calls were not
  // queued for later.
  expect(stack()).toEqual(['Search']);

  await act(() => navigationService.navigate('Login'));
  expect(stack()).toEqual(['Search', 'Login']);

  await act(() => navigationService.goBack());
  expect(stack()).toEqual(['Search']);

  await act(() => navigationService.reset([{ name: 'Login' }]));
  expect(stack()).toEqual(['Login']);

  // The stack is now Login, Search. Superseding filters Login out and puts OrderConfirmation on
  // top, so that going back leads to Search.
  await act(() => navigationService.navigate('Search'));
  await act(() => navigationService.supersede('Login', { name: 'OrderConfirmation' }));
  expect(stack()).toEqual(['Search', 'OrderConfirmation']);
});
