import { AlertMessage } from '@/foundation/constants/alertMessages';
import { showSnackbar, showToastmessage } from '@/foundation/messages/messages';
import { navigationService } from '@/foundation/navigation/navigationService';
import { messageOf, refusalOf } from '@/foundation/refusal';
import { ResultCode } from '@/foundation/resultEnvelope';
import { getEmailId } from '@/foundation/storage/accessors';
import { ClearReducerDataAction, DeleteAccountAPIAction } from '@/state/actions/account';
import { useAppDispatch } from '@/state/hooks';
import type { Outcome } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { signOutToHome } from '../signOutToHome';

/** The only sign by which the back end confirms a deletion. */
const DELETED = 'Your account has been successfully deleted';

export function useAccountDeletion() {
  const dispatch = useAppDispatch();

  async function finishDeletion(outcome: Outcome<typeof DeleteAccountAPIAction.family>) {
    if (outcome.kind === 'dropped') return;
    dispatch(ClearReducerDataAction());
    if (outcome.kind === 'failure') return;

    const { result } = outcome;
    if (refusalOf(result) || result.message !== DELETED) {
      return showToastmessage('error', messageOf(result) ?? AlertMessage.ServiceOff);
    }
    await signOutToHome({ accountDeleted: true });
    navigationService.navigate('Login');
    showSnackbar(DELETED);
  }

  const { send, pending } = useRequest(DeleteAccountAPIAction, { onSettled: finishDeletion });

  async function deleteAccount(password: string) {
    const outcome = await send({ email: await getEmailId(), password });
    const isWrongPassword =
      outcome.kind === 'failure' &&
      outcome.status === ResultCode.notAccepted &&
      Boolean(outcome.error);
    return { isWrongPassword };
  }

  return { pending, deleteAccount };
}

export type AccountDeletion = ReturnType<typeof useAccountDeletion>;
