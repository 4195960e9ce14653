/*
 * Drives the earlier address pages through the whole app, opened at a given route, and checks what
 * the user would see. Where the network matters, the tests wait for it to go idle before they
 * count the calls the shop received.
 */
import { screen } from '@testing-library/react-native';
import { currentRoute, openApp } from '@/testing/openApp';
import { fillIn, press } from '@/testing/shopper';

/**
 * Serves twice: as the parameters that open the form directly, and as the exact ones the billing
 * tab is expected to send.
 */
const FORM = {
  pageTitle: 'Billing Address',
  isShippingAddress: false,
  isBillingAddress: true,
  isNewAddress: true,
};

const valueOf = (label: string) => screen.getByLabelText(label).props.value;

// Three shipping samples give two Delete buttons and six billing samples give five Edit buttons,
// because the first card of each tab has none.
it('shows the samples of each tab, and opens the form for the selected one', async () => {
  await openApp({ as: 'complete', at: ['AddressBook'] });
  expect(screen.getAllByRole('button', { name: 'Delete' })).toHaveLength(2);
  expect(screen.queryByRole('button', { name: 'Edit' })).toBeNull();

  await press('Billing Address', 'tab');
  expect(screen.getAllByRole('button', { name: 'Edit' })).toHaveLength(5);
  await press('ADD NEW BILLING ADDRESS');
  expect(currentRoute()).toEqual({ name: 'AddAddress', params: FORM });
});

// The six alerts are first name, last name, street, city, zip code and phone. State and country
// start filled in, and the apartment line is optional.
it('checks the form, follows the country with the state, and resets both', async () => {
  await openApp({ at: ['AddAddress', FORM] });
  await fillIn({ Phone: '512-5550134' });
  await press('ADD');
  expect(screen.getAllByRole('alert')).toHaveLength(6);
  expect(screen.getByText('Please enter a valid Phone Number.')).toBeOnTheScreen();

  await press('Select Country, United States');
  await press('Canada', 'menuitem');
  await press('Select State, Alberta');
  await press('Manitoba', 'menuitem');
  await press('RESET');
  expect(screen.getByRole('button', { name: 'Select State, Alabama' })).toBeOnTheScreen();
  expect(valueOf('Phone')).toBe('');
});

// '3 El' has four characters and must not search; '3 Elm' has five and does, which accounts for
// the single call.
it('suggests streets from the fifth character on, and fills in all but the state', async () => {
  const { shop, networkIdle } = await openApp({ at: ['AddAddress', FORM] });
  await fillIn({ 'Street Address': '3 El' });
  await fillIn({ 'Street Address': '3 Elm' });
  await press(/Elm Street/, 'menuitem');
  await networkIdle();

  expect(shop.receivedCalls({ path: '/address/search/v1' })).toHaveLength(1);
  expect(['Street Address', 'City', 'Zip Code'].map(valueOf)).toEqual([
    '3 Elm Street',
    'Boulder',
    '80302',
  ]);
  // A picked suggestion carries no state into the form, so the starting one remains.
  expect(screen.getByRole('button', { name: 'Select State, Alabama' })).toBeOnTheScreen();
});

// The ZIP field vanishing shows that the sheet closed, and the empty call list shows that nothing
// was saved.
it('only closes the sheet of the billing sample', async () => {
  const { shop, networkIdle } = await openApp({ as: 'complete', at: ['BillingDetailsScreen'] });
  await press('Add new Billing Address');
  await fillIn({
    'First Name': 'A',
    'Last Name': 'B',
    'Street Address': 'C',
    ZIP: '1',
    City: 'D',
    STATE: 'E',
  });
  await press('Done');
  await networkIdle();

  expect(screen.queryByLabelText('ZIP')).toBeNull();
  expect(shop.receivedCalls({ path: '/api/v1/address' })).toEqual([]);
});
