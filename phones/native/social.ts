/* The native modules for signing in with Google, Facebook and Apple. */
import type { Device, System } from './device.ts';
import { expoModule } from './expoObjects.ts';
import type { SocialAccount } from './shopper.ts';
import { standIn, withConstants } from './standIn.ts';

const codedError = (code: string) => Object.assign(new Error(code), { code });

/** A token as Apple signs it, without the signature. */
const identityToken = (claims: object) =>
  `h.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.s`;

const googleCodes: Record<System, Record<string, string>> = {
  android: { SIGN_IN_CANCELLED: '12501', SIGN_IN_REQUIRED: '4' },
  ios: { SIGN_IN_CANCELLED: '-5', SIGN_IN_REQUIRED: '-4' },
};

export function createSocialSignIn({ system, shopper, note }: Device) {
  let googleAccount: SocialAccount | undefined;
  let facebookAccount: SocialAccount | undefined;
  const knownToApple = new Set<string>();

  /** The account that the shopper chooses in the provider's own window. */
  async function choose(codes: { cancel: string; refuse: string }) {
    const answer = await shopper.ask('signIn');
    if (typeof answer === 'string') throw codedError(codes[answer]);
    return answer;
  }

  const google = {
    ...withConstants({
      ...googleCodes[system],
      IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS',
      PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE',
    }),
    configure: async () => {},
    playServicesAvailable: async () => true,
    hasPreviousSignIn: () => googleAccount !== undefined,
    async signIn() {
      const cancel = googleCodes[system].SIGN_IN_CANCELLED!;
      googleAccount = await choose({ cancel, refuse: '10' });
      const { id, firstName, lastName, email } = googleAccount;
      const name = `${firstName} ${lastName}`;
      return { user: { id, email, name, givenName: firstName, familyName: lastName } };
    },
    revokeAccess: async () => void (googleAccount = undefined),
    async signOut() {
      googleAccount = undefined;
      note('social sign-out', 'Google');
    },
  };

  const facebookLogin = {
    async logInWithPermissions() {
      const answer = await shopper.ask('signIn');
      if (answer === 'cancel') return { isCancelled: true };
      if (answer === 'refuse') throw codedError('FacebookSDK');
      facebookAccount = answer;
      return { isCancelled: false, grantedPermissions: ['email'], declinedPermissions: [] };
    },
    logOut() {
      facebookAccount = undefined;
      note('social sign-out', 'Facebook');
    },
  };

  const facebookGraph = {
    start(_batch: unknown, _timeout: number, answer: (...values: unknown[]) => void) {
      const { id, firstName, lastName, email } = facebookAccount!;
      const name = `${firstName} ${lastName}`;
      const profile = { id, name, last_name: lastName, ...(email && { email }) };
      answer(null, { result: 'success' }, { 0: [null, profile] });
    },
  };

  return {
    modules: {
      RNGoogleSignin: standIn(google),
      FBLoginManager: standIn(facebookLogin),
      FBGraphRequest: standIn(facebookGraph),
    },
    apple: () =>
      expoModule({
        async requestAsync() {
          const { id, firstName, lastName, email } = await choose({
            cancel: 'ERR_REQUEST_CANCELED',
            refuse: 'ERR_REQUEST_FAILED',
          });
          const isFirst = !knownToApple.has(id);
          knownToApple.add(id);
          return {
            user: id,
            email: isFirst ? email : null,
            fullName: isFirst ? { givenName: firstName, familyName: lastName } : null,
            authorizationCode: 'code',
            identityToken: identityToken({ sub: id, email }),
          };
        },
      }),
  };
}
