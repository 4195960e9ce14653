import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { answerSocialSignIn } from '@/testing/facilities/social';
import { toldInOrder } from '@/testing/journal';
import {
  signInWithApple,
  signInWithFacebook,
  signInWithGoogle,
  signOutOfSocialAccounts,
} from './socialSignIn';

const identity = { firstName: 'Ada', lastName: 'Byron', email: null, externalId: '7' };
const signIn = { google: signInWithGoogle, facebook: signInWithFacebook, apple: signInWithApple };

afterEach(() => jest.restoreAllMocks());

test.each([
  ['google', { identity }],
  ['google', { failure: 'cancelled' }],
  ['google', { failure: 'inProgress' }],
  ['google', { failure: 'playServicesMissing' }],
  ['google', { failure: 'refused' }],
  ['facebook', { identity }],
  ['facebook', { failure: 'cancelled' }],
  ['facebook', { failure: 'refused' }],
  ['facebook', { failure: 'profileUnavailable' }],
  ['apple', { identity }],
  ['apple', { failure: 'cancelled' }],
  ['apple', { failure: 'refused' }],
] as const)("%s's own form of %j is understood", async (provider, outcome) => {
  answerSocialSignIn({ [provider]: outcome });
  expect(await signIn[provider]()).toEqual(outcome);
});

test('a Google account that is signed in loses its access first, so that the chooser shows', async () => {
  answerSocialSignIn({ google: { identity } });
  await signInWithGoogle();
  expect(toldInOrder('social')).toEqual([]);

  await signInWithGoogle();
  expect(toldInOrder('social')).toEqual([['revokeGoogleAccess']]);
});

test('signing out leaves Google alone when nobody is signed in there', async () => {
  await signOutOfSocialAccounts();
  expect(toldInOrder('social')).toEqual([['signOutOfFacebook']]);
});

test('a failing step does not stop the sign-out', async () => {
  answerSocialSignIn({ google: { identity } });
  await signInWithGoogle();
  jest.spyOn(GoogleSignin, 'revokeAccess').mockRejectedValue(new Error('offline'));

  await signOutOfSocialAccounts();
  expect(toldInOrder('social')).toEqual([['signOutOfGoogle'], ['signOutOfFacebook']]);
});
