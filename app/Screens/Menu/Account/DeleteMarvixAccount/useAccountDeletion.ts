/*
 * Runs the deletion of the account, from the request to the sign-out. `deleteAccount` sends the
 * stored e-mail address with the password and turns the outcome into errors for the form, while
 * `finishDeletion` handles what must happen beyond the form. Both ask `doubtOf`, so a success
 * without the confirming message neither signs the shopper out nor passes silently.
 */
import { useEffect } from 'react';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { messageOf } from '@/foundation/messageOf';
import { showFailure } from '@/foundation/messages/failures';
import { showSnackbar } from '@/foundation/messages/messages';
import { navigationService } from '@/foundation/navigation/navigationService';
import { getEmailId } from '@/foundation/storage/accessors';
import { suspectDeletion } from '@/services/session/signOut';
import {
  ClearReducerDataAction,
  DeleteAccountAPIAction,
  GetProfileDataAction,
} from '@/state/actions/account';
import { useAppDispatch } from '@/state/hooks';
import { formErrors, type Outcome } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { signOutToHome } from '../signOutToHome';

/** The only sign by which the back end confirms a deletion. */
const DELETED = 'Your account has been successfully deleted';

type Family = typeof DeleteAccountAPIAction.family;

/** What to say if a 200 does not confirm the deletion. */
function doubtOf(outcome: Outcome<Family>) {
  // Other kinds of outcome give no doubt here, as they are handled elsewhere. A success with the
  // message "Try later" yields "Try later", and one without a usable message yields `ServiceOff`.
  if (outcome.kind !== 'success' || outcome.result.message === DELETED) return undefined;
  return messageOf(outcome.result) ?? AlertMessage.ServiceOff;
}

export function useAccountDeletion() {
  const { passwordError } = useLocalization().localize.deleteMarvixAccount;
  const dispatch = useAppDispatch();
  const isOpen = useIsMounted();

  // The account is named by its e-mail address, which may have changed since the sign-in.
  useEffect(() => void dispatch(GetProfileDataAction()), [dispatch]);

  async function finishDeletion(outcome: Outcome<Family>) {
    // A dropped request must change nothing, so it leaves before the reducer data is cleared.
    if (outcome.kind === 'dropped') return;
    dispatch(ClearReducerDataAction());
    // Unlike a refusal, a failure leaves open whether the account still exists.
    if (outcome.kind === 'failure') suspectDeletion();
    if (outcome.kind !== 'success') return;

    const doubt = doubtOf(outcome);
    // An open page shows it in the form.
    if (doubt) return isOpen() ? undefined : showFailure(doubt);
    // The sign-out is awaited first, so that the login page opens over the signed-out app and the
    // snackbar appears last.
    await signOutToHome({ accountDeleted: true });
    navigationService.navigate('Login');
    showSnackbar(DELETED);
  }

  const { send, pending } = useRequest(DeleteAccountAPIAction, {
    onSettled: finishDeletion,
    showsFailure: true,
  });

  /** Resolves with what the form has to show. */
  async function deleteAccount(password: string) {
    const outcome = await send({ email: await getEmailId(), password });
    const doubt = doubtOf(outcome);
    if (doubt) return { form: doubt };
    // A 400 without a reason is read as a wrong password, so its text belongs at the password
    // field.
    const isUnexplained =
      outcome.kind === 'refused' && outcome.httpStatus === 400 && !outcome.reason;
    return isUnexplained
      ? { password: passwordError }
      : formErrors(outcome, 'password', AlertMessage.DeletionUnconfirmed);
  }

  return { pending, deleteAccount };
}

export type AccountDeletion = ReturnType<typeof useAccountDeletion>;
