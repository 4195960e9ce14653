import { AlertMessage } from '@/foundation/constants/alertMessages';
import type { Dictionary } from '@/foundation/localization/dictionary';
import type { AuthProviderName } from '@/foundation/records/session';
import type { Outcome, SocialIdentity } from '@/platform/social/socialIdentity';
import {
  offersAppleSignIn,
  signInWithApple,
  signInWithFacebook,
  signInWithGoogle,
} from '@/platform/social/socialSignIn';

export const OFFERED_PROVIDERS: AuthProviderName[] = offersAppleSignIn
  ? ['Google', 'Apple', 'Facebook']
  : ['Google', 'Facebook'];

/** Without an identity, `complaint` is what the shopper is told, if anything. */
type ProviderResponse = { identity?: SocialIdentity; complaint?: string };

const explained = <Failure extends string>(
  outcome: Outcome<Failure>,
  complaints: Record<Failure, string | undefined>,
): ProviderResponse =>
  'identity' in outcome ? outcome : { complaint: complaints[outcome.failure] };

export async function askProvider(provider: AuthProviderName, { login }: Dictionary) {
  switch (provider) {
    case 'Google':
      return explained(await signInWithGoogle(), {
        cancelled: 'Error Occured SIGN_IN_CANCELLED',
        inProgress: 'Error Occured SIGN_IN_PROGRESS',
        playServicesMissing: 'Error Occured PLAY_SERVICES_NOT_AVAILABLE',
        refused: 'Unknown error in Google Sign in: Access Denied',
      });
    case 'Facebook':
      return explained(await signInWithFacebook(), {
        cancelled: undefined,
        refused: undefined,
        profileUnavailable: AlertMessage.ServiceOff,
      });
    case 'Apple':
      return explained(await signInWithApple(), {
        cancelled: login.message.userCancelledAppleSign,
        refused: login.message.apologizeAppleSign,
      });
  }
}
