import { createHash } from 'node:crypto';
import { screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { AppLinks } from '@/foundation/constants/retailer';
import * as storage from '@/foundation/storage/accessors';
import { pressBackKey } from '@/testing/backKey';
import { told } from '@/testing/journal';
import { currentRoute, goTo, openApp, openPages } from '@/testing/openApp';
import { until } from '@/testing/openShop';
import { fillIn, press } from '@/testing/shopper';

const REGISTER = { path: '/api/v1/auth/register' };
const BAD_PASSWORD = 'Please enter a valid Password. Special characters are not allowed.';

const ADA = {
  'First Name': 'Ada',
  'Last Name': 'Stone',
  'Email Address': 'ada@example.com',
  Password: 'Sapphire1!',
  'Confirm Password': 'Sapphire1!',
};

async function signUp(changes: Record<string, string> = {}) {
  await fillIn({ ...ADA, ...changes });
  await press('Sign Up');
}

it('cleans what is typed, makes a customer, and reports the address that the shop knows', async () => {
  const { shop, callReceived, networkIdle } = await openApp({ at: ['Register'] });
  await press(/resident of Canada/, 'checkbox');
  await press('Country, USA');
  await press('CANADA', 'menuitem');
  expect(screen.getByRole('button', { name: 'Country, CANADA' })).toBeOnTheScreen();

  await signUp({
    'Last Name': "O'Neil-Müller ",
    'Email Address': ' Ada@Example.com ',
    'Phone Number': '1 (416) 555-0100',
  });

  expect((await callReceived(REGISTER)).body).toEqual({
    password: 'Sapphire1!',
    email: 'Ada@Example.com',
    firstName: 'Ada',
    lastName: "O'Neil-Müller",
    dob: '',
    phone: '4165550100',
    isCanadaResident: true,
  });
  await until('the tabs', () => currentRoute().name === 'Home');
  await networkIdle();
  const hashedEmail = createHash('sha256').update('ada@example.com').digest('hex');
  expect(shop.personalisationEvents()).toEqual([
    { name: 'Signup', properties: { dyType: 'signup-v1', hashedEmail, cuidType: 'he' } },
    expect.objectContaining({ name: 'Sync Cart' }),
  ]);
  expect(told('marketingCloud', 'setContactKey')).toContainEqual([
    await storage.getCustomerNumber(),
  ]);
  expect(await storage.getIsLogin()).toBe(true);
});

it('shows every problem at once, and sends nothing', async () => {
  const { shop, networkIdle } = await openApp({ at: ['Register'] });
  await fillIn({ 'Last Name': 'Stone, Jr.', 'Phone Number': '416555010', Password: 'Sapphire-1' });
  expect(screen.getByText(/^Use only letters, numbers and the signs @/)).toBeOnTheScreen();
  await fillIn({ Password: 'sapphire1' });
  expect(screen.getByText('Phone Number should be 10 digit only')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Sign Up' })).toBeDisabled();

  await fillIn({ 'Confirm Password': 'Sapphire' });
  await press('Sign Up');
  await networkIdle();

  for (const problem of [
    'Please enter First Name.',
    'Please enter Email Address.',
    'Please enter a valid phone number.',
    BAD_PASSWORD,
    'Passwords do not match',
  ]) {
    expect(screen.getByText(problem)).toBeOnTheScreen();
  }
  expect(shop.receivedCalls(REGISTER)).toEqual([]);
});

it('ticks the password rules off as they are met', async () => {
  await openApp({ at: ['Register'] });
  const isMet = (name: string) => screen.queryByRole('checkbox', { name, checked: true }) !== null;
  const met = () => ['8-12 Characters', '1 Uppercase', '1 Lowercase', '1 Number'].filter(isMet);

  await fillIn({ Password: 'abcdef7', 'Confirm Password': 'ABCDEFGH' });
  expect(met()).toEqual(['1 Lowercase', '1 Number']);

  await fillIn({ Password: 'ABCDEFGH' });
  expect(met()).toEqual(['8-12 Characters', '1 Uppercase']);
});

it('signs nobody in with a response that names no customer, and says so', async () => {
  const { shop, session, networkIdle } = await openApp({ at: ['Register'] });
  shop.stubCall({ ...REGISTER, data: { authToken: 'other', email: 'ada@example.com' } });

  await signUp();
  await networkIdle();

  expect(screen.getByText(AlertMessage.ServiceOff)).toBeOnTheScreen();
  expect(currentRoute().name).toBe('Register');
  expect(await storage.getIsLogin()).toBeUndefined();
  expect(await storage.getAuthToken()).toBe(session?.authToken);
  expect(await storage.getPasswordLogin()).toBeUndefined();
  expect(shop.personalisationEvents()).toEqual([]);
});

it('leads to the log-in who may have joined although the response was lost', async () => {
  const { shop } = await openApp({ at: ['Register'] });
  shop.loseResponse(REGISTER);
  await signUp();

  expect(await screen.findByText(AlertMessage.AccountUnconfirmed)).toBeOnTheScreen();
});

it('leads back to the cart whose checkout had asked for an account', async () => {
  await openApp({ at: ['Cart'] });
  await goTo('Login', { guestFromCart: 'GuestCart', cartType: 'fpc', isGuestCartAvailable: true });
  await press('Sign Up');
  await screen.findByText('Sign Up with Marvix');

  await signUp();
  await until('the cart', () => currentRoute().name === 'Cart');

  expect(openPages()).toEqual(['DrawerNavigation', 'Cart']);
});

it.each([
  ['arrow', () => press('Back')],
  ['key', pressBackKey],
])('leads past the sign-in page by the back %s', async (_name, goBack) => {
  await openApp({ at: ['Sale'] });
  await goTo('Login');
  await press('Sign Up');
  await screen.findByText('Sign Up with Marvix');

  await goBack();

  expect(openPages()).toEqual(['DrawerNavigation', 'Sale']);
});

it('finds what was typed before going back, but no password', async () => {
  await openApp({ at: ['Register'] });
  await fillIn(ADA);
  await press('Back');
  await goTo('Register');

  const kept = { ...ADA, Password: '', 'Confirm Password': '' };
  for (const [name, text] of Object.entries(kept)) {
    expect(screen.getByLabelText(name)).toHaveProp('value', text);
  }
});

it.each([
  ['T&C', { title: 'TERMS AND CONDITIONS', link: AppLinks.termsConditions }],
  ['Privacy Policy', { title: 'PRIVACY POLICY', link: AppLinks.privacyPolicy }],
])('opens "%s"', async (name, params) => {
  await openApp({ at: ['Register'] });

  await press(name, 'link');

  expect(currentRoute()).toEqual({ name: 'StaticWeb', params });
});
