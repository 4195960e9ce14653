/* The three providers' SDKs, answering as a test has told them to. */
import { note } from '@/platform/journal';
import type {
  AppleOutcome,
  FacebookOutcome,
  GoogleOutcome,
} from '@/platform/social/socialIdentity';

interface Answers {
  google: GoogleOutcome;
  facebook: FacebookOutcome;
  apple: AppleOutcome;
}

const cancelled = { failure: 'cancelled' } as const;
const ALL_CANCELLED: Answers = { google: cancelled, facebook: cancelled, apple: cancelled };

let answers = ALL_CANCELLED;
let hasGoogleAccount = false;

/** E.g. `answerSocialSignIn({ google: { failure: 'refused' } })`. Unless told, the shopper cancels. */
export function answerSocialSignIn(next: Partial<Answers>) {
  answers = { ...answers, ...next };
}

export function resetSocialProviders() {
  answers = ALL_CANCELLED;
  hasGoogleAccount = false;
}

const codedError = (code: string) => Object.assign(new Error(code), { code });

async function leaveGoogle(call: string) {
  note('social', call);
  hasGoogleAccount = false;
}

export const googleSdk = {
  statusCodes: {
    SIGN_IN_CANCELLED: 'cancelled',
    IN_PROGRESS: 'inProgress',
    PLAY_SERVICES_NOT_AVAILABLE: 'playServicesMissing',
  },
  GoogleSignin: {
    configure() {},
    hasPreviousSignIn: () => hasGoogleAccount,
    hasPlayServices: async () => true,
    revokeAccess: () => leaveGoogle('revokeGoogleAccess'),
    signOut: () => leaveGoogle('signOutOfGoogle'),
    async signIn() {
      const { google } = answers;
      if ('failure' in google) {
        if (google.failure === 'cancelled') return { type: 'cancelled', data: null };
        throw codedError(google.failure);
      }
      hasGoogleAccount = true;
      const { firstName, lastName, email, externalId } = google.identity;
      const user = { givenName: firstName, familyName: lastName, email, id: externalId };
      return { type: 'success', data: { user } };
    },
  },
};

type GraphCallback = (error?: object, profile?: object) => void;

class GraphRequest {
  callback: GraphCallback;

  constructor(_path: string, _options: unknown, callback: GraphCallback) {
    this.callback = callback;
  }
}

function answerGraph({ callback }: GraphRequest) {
  const { facebook } = answers;
  if ('failure' in facebook) return callback({ message: facebook.failure });
  const { firstName, lastName, email, externalId } = facebook.identity;
  callback(undefined, { name: firstName, last_name: lastName, email, id: externalId });
}

export const facebookSdk = {
  LoginManager: {
    logOut: () => note('social', 'signOutOfFacebook'),
    async logInWithPermissions() {
      const failure = 'failure' in answers.facebook ? answers.facebook.failure : undefined;
      if (failure === 'refused') throw codedError(failure);
      return { isCancelled: failure === 'cancelled' };
    },
  },
  GraphRequest,
  GraphRequestManager: class {
    addRequest = (request: GraphRequest) => ({ start: () => answerGraph(request) });
  },
  Profile: { getCurrentProfile: async () => null },
};

export const appleSdk = {
  AppleAuthenticationScope: { FULL_NAME: 0, EMAIL: 1 },
  addRevokeListener: () => ({ remove() {} }),
  async signInAsync() {
    const { apple } = answers;
    if ('failure' in apple) {
      throw codedError(
        apple.failure === 'cancelled' ? 'ERR_REQUEST_CANCELED' : 'ERR_REQUEST_FAILED',
      );
    }
    const { firstName, lastName, email, externalId } = apple.identity;
    return { user: externalId, email, fullName: { givenName: firstName, familyName: lastName } };
  },
};
