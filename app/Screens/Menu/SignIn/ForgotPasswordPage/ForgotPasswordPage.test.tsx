import { screen } from '@testing-library/react-native';
import { currentRoute, openApp } from '@/testing/openApp';
import { messagesOnShow } from '@/testing/recorders';
import { fillIn, press } from '@/testing/shopper';

const FORGOT = { path: '/api/v1/auth/forgotPassword' };

async function submit(email: string) {
  await fillIn({ 'Email Address': email });
  await press('Submit');
}

it('checks the address, sends it without the blank behind it, and lets it be changed', async () => {
  const { shop } = await openApp({ at: ['ForgotPassword'] });
  await submit('Ruth@example');
  expect(screen.getByText('Please enter a valid Email Address.')).toBeOnTheScreen();

  await submit('Ruth@example.com ');
  expect(await screen.findByText('ruth@example.com')).toBeOnTheScreen();
  expect(shop.receivedCalls(FORGOT)).toMatchObject([{ body: { email: 'Ruth@example.com' } }]);

  await press('Change Email?');
  expect(screen.getByLabelText('Email Address')).toHaveDisplayValue('Ruth@example.com');
});

it('confirms nothing after a refusal', async () => {
  const { shop } = await openApp({ at: ['ForgotPassword'] });
  const body = { data: { email: 'ruth@example.com' }, message: 'Too soon.', errorCode: 'E1' };
  shop.stubCall({ ...FORGOT, body });
  await submit('ruth@example.com');

  expect(await screen.findByText('Too soon.')).toBeOnTheScreen();
  expect(messagesOnShow()).toEqual([]);
  expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled();
});

it('goes back to a sign-in page that still knows who sent the guest', async () => {
  const params = { guestFromCart: 'GuestCart' } as const;
  await openApp({ at: ['Login', params] });
  await press('Forgot Password / PIN?');
  await submit('ruth@example.com');
  await screen.findByText('Change Email?');
  await press('Back');
  expect(currentRoute()).toEqual({ name: 'Login', params });

  await press('Forgot Password / PIN?');
  expect(await screen.findByRole('button', { name: 'Submit' })).toBeDisabled();
});
