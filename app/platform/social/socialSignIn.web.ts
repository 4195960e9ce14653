/* The browser plays the three providers: the shopper picks an identity, cancels or is refused. */
import { cancelButton, element, showBrowserDialog } from '@/platform/browserDialog';
import { note } from '@/platform/journal';
import type { AppleOutcome, FacebookOutcome, GoogleOutcome } from './socialIdentity';

type Provider = 'Google' | 'Facebook' | 'Apple';

const PEOPLE = [
  { id: '1001', firstName: 'Nora', lastName: 'Lindqvist', email: 'nora@example.com' },
  { id: '1002', firstName: 'Theo', lastName: 'Okafor', email: 'theo@example.com' },
  { id: '1003', firstName: 'Iris', lastName: 'Marchetti', email: null },
];
type Person = (typeof PEOPLE)[number];

const COLOURS: Record<Provider, string> = {
  Google: '#1a73e8',
  Facebook: '#0866ff',
  Apple: '#1c1c1e',
};

const fullName = (person: Person) => `${person.firstName} ${person.lastName}`;

function personButton(person: Person, provider: Provider) {
  const initial = element('span', { className: 'initial', ariaHidden: 'true' });
  initial.append(person.firstName.charAt(0));
  initial.style.background = COLOURS[provider];
  const address = element('small', {}, person.email ?? 'Shares no e-mail address');
  const name = element('span', {}, fullName(person), address);
  return element('button', { className: 'person', value: person.id }, initial, name);
}

async function chooseIdentity(provider: Provider): Promise<AppleOutcome> {
  const choice = await showBrowserDialog({
    title: `Sign in with ${provider}`,
    hint: `Choose an account to continue to Marvix. On a phone, ${provider} asks this itself.`,
    content: PEOPLE.map((person) => personButton(person, provider)),
    actions: [cancelButton(), element('button', { value: 'refused' }, 'Refuse access')],
  });
  const person = PEOPLE.find(({ id }) => id === choice);
  if (!person) return { failure: choice === 'refused' ? 'refused' : 'cancelled' };
  return {
    identity: {
      firstName: provider === 'Facebook' ? fullName(person) : person.firstName,
      lastName: person.lastName,
      email: person.email,
      externalId: `${provider.toLowerCase()}-${person.id}`,
    },
  };
}

export const signInWithGoogle = (): Promise<GoogleOutcome> => chooseIdentity('Google');
export const signInWithFacebook = (): Promise<FacebookOutcome> => chooseIdentity('Facebook');
export const signInWithApple = () => chooseIdentity('Apple');

export const offersAppleSignIn: boolean = true;

export function onAppleCredentialRevoked(listener: () => void) {
  window.addEventListener('appleCredentialRevoked', listener);
  return () => window.removeEventListener('appleCredentialRevoked', listener);
}

export async function signOutOfSocialAccounts() {
  note('social', 'signOutOfGoogle');
  note('social', 'signOutOfFacebook');
}
