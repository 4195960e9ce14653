import { screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { navigationRef } from '@/foundation/navigation/navigationService';
import { pressBackKey } from '@/testing/backKey';
import { openApp } from '@/testing/openApp';
import { openProduct } from '@/testing/openProduct';
import { until } from '@/testing/openShop';
import { fillIn, press } from '@/testing/shopper';
import { notable } from '../../../shop/catalogue/notable.ts';

test('the status bar is light only while the black picture viewer is open', async () => {
  await openProduct(notable.plain);
  expect(navigationRef.getCurrentOptions()).toMatchObject({ statusBarStyle: 'dark' });

  await press('Enlarge picture 1');
  expect(navigationRef.getCurrentOptions()).toMatchObject({ statusBarStyle: 'light' });

  await pressBackKey();
  expect(navigationRef.getCurrentOptions()).toMatchObject({ statusBarStyle: 'dark' });
});

test('a screen reader speaks a field error', async () => {
  await openApp({ at: ['Login'] });
  await fillIn({ 'Email Address / Phone Number': '512555017', 'Password / PIN': '24680' });
  await press('Log In');

  const [error] = await screen.findAllByRole('alert');
  const speak = AccessibilityInfo.announceForAccessibilityWithOptions;
  await waitFor(() => expect(speak).toHaveBeenCalledWith(error?.props.children, { queue: true }));
});

test("a screen reader moves to an opened sheet's title", async () => {
  const focus = jest.mocked(AccessibilityInfo.sendAccessibilityEvent);
  await openApp({ at: ['ProductList', { search: 'ring' }] });
  focus.mockClear();
  await press(/^Sort/);

  await until('the focus', () => focus.mock.calls.length > 0);
  expect(focus).toHaveBeenCalledWith(expect.anything(), 'focus');
});
