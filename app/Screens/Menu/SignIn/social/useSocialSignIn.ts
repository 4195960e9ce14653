import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { LoginPayload } from '@/foundation/payloads/account';
import type { AuthProviderName } from '@/foundation/records/session';
import { onAppleCredentialRevoked } from '@/platform/social/socialSignIn';
import { isCustomer } from '@/state/signInFlag';
import { askProvider } from './socialProviders';

let stopListening: (() => void) | undefined;

/** Outlives the page: the notice comes when the shopper has long moved on. */
function announceRevocations(text: string) {
  stopListening?.();
  stopListening = onAppleCredentialRevoked(() => showSnackbar(text));
}

/** Asks a provider who the shopper is, and hands that to the page as a sign-in request. */
export function useSocialSignIn(onIdentified: (request: LoginPayload) => unknown) {
  const { localize } = useLocalization();

  useOnFocus(
    () => () => announceRevocations(localize.login.message.userCredentialRevokedAppleSign),
  );

  return async (authProvider: AuthProviderName) => {
    const { identity, complaint } = await askProvider(authProvider, localize);
    // The shopper may have signed in by other means while the provider took its time.
    if (isCustomer()) return;
    if (identity) onIdentified({ ...identity, authProvider });
    else if (complaint) showSnackbar(complaint);
  };
}
