import { AlertMessage } from '@/foundation/constants/alertMessages';
import { dictionaries } from '@/foundation/localization/languages';
import { setIsGuestCartEmpty } from '@/foundation/storage/accessors';
import { answerSocialSignIn } from '@/testing/facilities/social';
import { currentRoute, goTo, openApp, openPages } from '@/testing/openApp';
import { until } from '@/testing/openShop';
import { messagesOnShow } from '@/testing/recorders';
import { LOGIN } from '@/testing/sessionCalls';
import { press } from '@/testing/shopper';
import { askProvider, OFFERED_PROVIDERS } from './socialProviders';

const identity = {
  firstName: 'Nora',
  lastName: 'Lind',
  email: 'nora@example.com',
  externalId: 'n1',
};
const { message } = dictionaries.en.login;

it('offers no Apple on Android', () => {
  expect(OFFERED_PROVIDERS).toEqual(['Google', 'Facebook']);
});

it.each([
  ['Google', 'cancelled', 'Error Occured SIGN_IN_CANCELLED'],
  ['Google', 'inProgress', 'Error Occured SIGN_IN_PROGRESS'],
  ['Google', 'playServicesMissing', 'Error Occured PLAY_SERVICES_NOT_AVAILABLE'],
  ['Facebook', 'refused', undefined],
  ['Facebook', 'profileUnavailable', AlertMessage.ServiceOff],
  ['Apple', 'cancelled', message.userCancelledAppleSign],
  ['Apple', 'refused', message.apologizeAppleSign],
] as const)('explains that %s ended with %s', async (provider, failure, complaint) => {
  answerSocialSignIn({ [provider.toLowerCase()]: { failure } });

  expect(await askProvider(provider, dictionaries.en)).toEqual({ complaint });
});

it('asks nothing of the shop without an identity', async () => {
  const { shop, networkIdle } = await openApp({ at: ['Login'] });

  await press('Continue with Facebook');
  await networkIdle();

  expect(messagesOnShow()).toEqual([]);
  expect(shop.receivedCalls(LOGIN)).toEqual([]);
});

it.each([
  ['Login', 'Google', false, ['Login']],
  ['Register', 'Facebook', true, []],
] as const)('signs in on %s with %s', async (page, authProvider, isGuestCartAvailable, events) => {
  const { shop, callReceived, networkIdle } = await openApp({ at: [page] });
  await setIsGuestCartEmpty(true);
  answerSocialSignIn({ google: { identity }, facebook: { identity } });

  await press(`Continue with ${authProvider}`);

  const { body } = await callReceived(LOGIN);
  expect(body).toEqual({ ...identity, authProvider, isGuestCartAvailable });
  await until('the tabs', () => currentRoute().name === 'Home');
  await networkIdle();
  expect(shop.personalisationEvents().map(({ name }) => name)).toEqual([...events, 'Sync Cart']);
});

it('leads a sign-up to what the sign-in page beneath was opened for', async () => {
  await openApp({ at: ['ZAAuctionsFavouritePage'] });
  await until('the sign-in page', () => currentRoute().name === 'Login');
  await goTo('Register');
  answerSocialSignIn({ google: { identity } });

  await press('Continue with Google');
  await until('the next page', () => currentRoute().name !== 'Register');

  expect(openPages()).toEqual(['DrawerNavigation', 'ZAAuctionsFavouritePage']);
});
