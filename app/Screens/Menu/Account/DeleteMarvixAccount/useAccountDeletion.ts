import { useLocalization } from '@/foundation/localization/useLocalization';
import { messageOf } from '@/foundation/messageOf';
import { showFailure } from '@/foundation/messages/failures';
import { showSnackbar } from '@/foundation/messages/messages';
import { navigationService } from '@/foundation/navigation/navigationService';
import { getEmailId } from '@/foundation/storage/accessors';
import { suspectDeletion } from '@/services/session/signOut';
import { ClearReducerDataAction, DeleteAccountAPIAction } from '@/state/actions/account';
import { useAppDispatch } from '@/state/hooks';
import { formErrors, type Outcome } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { signOutToHome } from '../signOutToHome';

/** The only sign by which the back end confirms a deletion. */
const DELETED = 'Your account has been successfully deleted';

export function useAccountDeletion() {
  const { passwordError } = useLocalization().localize.deleteMarvixAccount;
  const dispatch = useAppDispatch();

  async function finishDeletion(outcome: Outcome<typeof DeleteAccountAPIAction.family>) {
    if (outcome.kind === 'dropped') return;
    dispatch(ClearReducerDataAction());
    if (outcome.kind === 'failure') suspectDeletion();
    if (outcome.kind !== 'success') return;

    const { result } = outcome;
    if (result.message !== DELETED) {
      return showFailure(messageOf(result));
    }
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
    const isUnexplained =
      outcome.kind === 'refused' && outcome.httpStatus === 400 && !outcome.reason;
    return isUnexplained ? { password: passwordError } : formErrors(outcome, 'password');
  }

  return { pending, deleteAccount };
}

export type AccountDeletion = ReturnType<typeof useAccountDeletion>;
