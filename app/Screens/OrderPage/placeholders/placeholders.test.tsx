/*
 * Opens the two placeholder screens in the running app and presses through them, checking what is
 * sent and where the shopper ends up.
 */
import { screen } from '@testing-library/react-native';
import { currentRoute, openApp } from '@/testing/openApp';
import { press } from '@/testing/shopper';

it('the mock cancels nothing, and opens its sheet without a reason each time', async () => {
  const { shop } = await openApp({ as: 'complete', at: ['OrderCancelPage'] });
  await press('Cancel 1 Order');
  await press('Other', 'radio');
  await press('Done');
  // Only this second opening can show that the "Other" picked before is forgotten.
  await press('Cancel 1 Order');

  expect(screen.getByRole('radio', { name: 'Other' })).not.toBeChecked();
  expect(shop.receivedCalls({ path: '/api/v1/order*' })).toEqual([]);
});

it('the placeholder form leads to the tabs', async () => {
  await openApp({ as: 'complete', at: ['Orders'] });
  await press('Login');
  expect(currentRoute().name).toBe('Home');
});
