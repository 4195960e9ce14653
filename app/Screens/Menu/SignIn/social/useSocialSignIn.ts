import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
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
  const { isInFront } = useNavigate();

  useOnFocus(
    () => () => announceRevocations(localize.login.message.userCredentialRevokedAppleSign),
  );

  return async (authProvider: AuthProviderName) => {
    const { identity, complaint } = await askProvider(authProvider, localize);
    // While the provider took its time, the shopper may have signed in or gone on as a guest.
    if (isCustomer() || !isInFront()) return;
    if (identity) onIdentified({ ...identity, authProvider });
    else if (complaint) showSnackbar(complaint);
  };
}
