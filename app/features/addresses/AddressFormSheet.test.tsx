import { screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { pressBackKey } from '@/testing/backKey';
import { openShop } from '@/testing/openShop';
import { renderPart } from '@/testing/parts';
import { fillIn, press } from '@/testing/shopper';
import { AddressFormSheet } from './AddressFormSheet';

it("can show only the first failed check, in its host's words, and hands over a payload", async () => {
  const { store } = await openShop();
  const onDone = jest.fn();
  const onClose = jest.fn();
  await renderPart(
    <Provider store={store}>
      <AddressFormSheet
        title="Address"
        type="Shipping"
        country="Canada"
        texts={{
          areaPlaceholder: 'APT',
          stateMissing: 'Which province?',
          notDefault: 'Goes to the other.',
        }}
        errors="first"
        onDone={onDone}
        onClose={onClose}
      />
    </Provider>,
  );
  await fillIn({ 'Street Address': '5 Mai' });
  expect(await screen.findByRole('menuitem')).toBeOnTheScreen();
  await pressBackKey();
  expect(screen.queryByRole('menuitem')).toBeNull();
  expect(onClose).not.toHaveBeenCalled();

  await fillIn({ 'Street Address': '5 Main' });
  expect(await screen.findByRole('menuitem')).toBeOnTheScreen();
  // Autofill changes a field that has no focus.
  await fillIn({ 'Area Address': 'Unit 2' });
  expect(screen.queryByRole('menuitem')).toBeNull();

  await fillIn({
    'First Name': 'A',
    'Last Name': 'B',
    'Street Address': 'C',
    ZIP: 'm5h 2n2',
    City: 'D',
  });
  await fillIn({ 'Phone Number': '41' });
  await press('Done');
  expect(screen.getByRole('alert')).toHaveTextContent('Which province?');

  await fillIn({ STATE: 'ON', 'Phone Number': '(416) 555-0119' });
  expect(screen.queryByText('Goes to the other.')).toBeNull();
  await press('Use as default', 'checkbox');
  expect(screen.getByText('Goes to the other.')).toBeVisible();
  await press('Done');
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(onDone.mock.lastCall[0]).toMatchObject({
    addressId: '',
    regionId: 'ON',
    countryId: 'CA',
    phone: '4165550119',
    defaultAddress: false,
    shippingAddress: true,
  });
});
