import { screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setCustomerNumber } from '@/foundation/storage/accessors';
import { renderTwoScreens } from '@/testing/twoScreens';
import { deviceProfiling } from './deviceProfiling';
import { useDeviceFingerprint } from './useDeviceFingerprint';

const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

const Checkout = () => <Text>{useDeviceFingerprint()}</Text>;

test('each visit profiles the device anew, and the last response that came holds', async () => {
  const profile = jest
    .spyOn(deviceProfiling!, 'profileDevice')
    .mockResolvedValueOnce('first')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(null)
    .mockResolvedValueOnce('last');
  const stack = await renderTwoScreens(Checkout);
  const comeBack = async (visits: number) => {
    await stack.cover();
    await stack.uncover();
    await waitFor(() => expect(profile).toHaveBeenCalledTimes(visits));
  };
  await screen.findByText('first');

  await comeBack(2);
  await comeBack(3);
  expect(screen.getByText('first')).toBeOnTheScreen();

  await setCustomerNumber('C-7');
  await comeBack(4);
  await screen.findByText('last');

  const [guest, ...later] = profile.mock.calls.flat();
  expect(guest).toMatch(UUID_V4);
  expect(later).toEqual([guest, guest, 'C-7']);
});
