import { screen } from '@testing-library/react-native';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { ResetPasswordAction } from '@/state/actions/authentication';
import { goTo, openApp, openPages } from '@/testing/openApp';
import { until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';

const RESET = { path: '/api/v1/auth/resetPassword' };

const hint = (name: string) => screen.getByRole('checkbox', { name });
const openPage = () => openApp({ at: ['ResetPassword', { Token: 'first', isPin: 'True' }] });

async function reset(password: string, confirmation = password) {
  await fillIn({ 'New Password': password, 'Confirm Password': confirmation });
  await press('Change Password');
}

it('sends only a password that meets the rules and is confirmed', async () => {
  const { shop, networkIdle } = await openPage();
  await reset('sapphire9');
  expect(hint('1 Uppercase')).not.toBeChecked();

  await reset('Sapphire9', 'Sapphire8');
  await networkIdle();
  expect(screen.getByText('Password should be matches')).toBeOnTheScreen();
  expect(shop.receivedCalls(RESET)).toEqual([]);
});

it('follows a second link with an empty form, and its mode, hints and token', async () => {
  const { callReceived } = await openPage();
  await fillIn({ 'New Password': '135', 'Confirm Password': '135' });
  expect(hint('1 Number')).toBeChecked();

  await goTo('ResetPassword', { Token: 'second', email: 'ruth@example.com', isPin: 'true' });
  expect(screen.getByLabelText('New PIN')).toHaveDisplayValue('');
  await fillIn({ 'New PIN': '135', 'Confirm PIN': '135' });
  expect(hint('4 Number')).not.toBeChecked();
  await press('Change Pin');

  expect((await callReceived(RESET)).body).toEqual({
    loginId: 'ruth@example.com',
    newPassword: '135',
    confirmPassword: '135',
    token: 'second',
    isPin: true,
  });
});

it('resets once and gives way to the sign-in page', async () => {
  const { shop, store, callReceived } = await openPage();
  shop.customer({ customer: 'complete' }).resetToken = 'first';
  shop.holdCall(RESET);
  await reset('Sapphire9');
  await callReceived(RESET);
  void store.dispatch(ResetPasswordAction({ password: 'a', confirmPassword: 'a', token: 'first' }));
  shop.releaseCalls();
  await until('the sign-in page', () => openPages()?.at(-1) === 'Login');

  expect(openPages()).toEqual(['DrawerNavigation', 'Login']);
  expect(messagesOnShow()).toEqual(['snackbar: Your password has been reset.']);
  expect(shop.receivedCalls(RESET)).toHaveLength(1);
});

it('leads back to an emptied password, where the forgotten one had been refused', async () => {
  const { shop } = await openApp({ at: ['Login'] });
  shop.customer({ customer: 'complete' }).resetToken = 'first';
  await fillIn({
    'Email Address / Phone Number': 'olivia@example.com',
    'Password / PIN': 'Forgotten1',
  });
  await press('Log In');
  const refusal = await screen.findByText(/you entered is incorrect/);

  await goTo('ResetPassword', { Token: 'first' });
  await reset('Sapphire9');
  await until('the sign-in page', () => openPages()?.at(-1) === 'Login');
  expect(refusal).not.toBeOnTheScreen();
  expect(screen.getByLabelText('Password / PIN')).toHaveDisplayValue('');
  expect(screen.getByLabelText('Email Address / Phone Number')).toHaveDisplayValue(
    'olivia@example.com',
  );
});

it('does not call a reset failed whose response was lost', async () => {
  const { shop } = await openPage();
  shop.customer({ customer: 'complete' }).resetToken = 'first';
  shop.loseResponse(RESET);
  await reset('Sapphire9');

  expect(await screen.findByText(AlertMessage.PasswordUnconfirmed)).toBeOnTheScreen();
});

it('keeps the entries after a refusal', async () => {
  const { shop } = await openPage();
  shop.stubCall({ ...RESET, body: { message: 'Used before.', errorCode: 'E1' } });
  await reset('Sapphire9');

  expect(await screen.findByText('Used before.')).toBeOnTheScreen();
  expect(messagesOnShow()).toEqual([]);
  expect(screen.getByLabelText('New Password')).toHaveDisplayValue('Sapphire9');
});
