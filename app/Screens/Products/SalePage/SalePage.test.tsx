import { fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/foundation/navigation/navigationService';
import { goTo, openApp, openPages } from '@/testing/openApp';

test('its menu button opens the menu, which lies beside the tabs', async () => {
  const { networkIdle } = await openApp();
  await goTo('Sale');
  await fireEvent.press(await screen.findByRole('button', { name: 'Menu' }));
  await networkIdle();

  expect(openPages()).toEqual(['DrawerNavigation']);
  const frame = navigationRef.getRootState()?.routes[0]?.state;
  expect(frame?.history).toContainEqual({ type: 'drawer', status: 'open' });
});
