/*
 * Holds the form for changing a password or PIN, sends the change and decides what follows. The
 * outcome is used twice: `finishChange` handles what must happen even if the page has gone, such
 * as signing out, and the submit handler returns the error for an open form. `doubtOf` serves
 * both, so they agree on what counts as confirmed.
 */
import { useState } from 'react';
import { useForm } from '@/components/fields/useForm';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { messageOf } from '@/foundation/messageOf';
import { showFailure } from '@/foundation/messages/failures';
import { showSnackbar } from '@/foundation/messages/messages';
import { joinPresent } from '@/foundation/text';
import { ChangePinPasswordAction } from '@/state/actions/authentication';
import { formErrors, type Outcome, type Refused } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { signOutToHome } from '../signOutToHome';
import { changeFields, type Mode, modeOf } from './changeFields';

type Family = typeof ChangePinPasswordAction.family;

const endsSession = ({ httpStatus, message }: Refused<Family>) =>
  httpStatus === 401 || message === 'Redirect to Login page';

/** What to say if a 200 does not confirm the change. */
function doubtOf(outcome: Outcome<Family>) {
  // Only a `status` of exactly `true` confirms. With `data: null` or `status: false` the
  // response's message is used, or the general text if it has none.
  if (outcome.kind !== 'success' || outcome.result.data?.status === true) return undefined;
  return messageOf(outcome.result) ?? AlertMessage.PasswordUnconfirmed;
}

function finishChange(outcome: Outcome<Family>, isOpen: boolean) {
  if (outcome.kind === 'refused' && endsSession(outcome)) {
    void signOutToHome();
    showSnackbar(AlertMessage.PasswordUnchanged, { length: 'long' });
  }
  // Other refusals and failures stop here, and the submit handler turns them into an error on the
  // form.
  if (outcome.kind !== 'success') return;

  const doubt = doubtOf(outcome);
  // An open page shows it above the button.
  if (doubt) return isOpen ? undefined : showFailure(doubt);

  const message = messageOf(outcome.result);
  void signOutToHome();
  if (message) showSnackbar(message);
}

export function useChangePinPassword() {
  const texts = useLocalization().localize.changePinPassword;
  const [typedMode, setTypedMode] = useState<Mode>();
  const isPin = typedMode === 'Pin';
  /** A change got no response. If it was made, the existing secret is refused from then on. */
  const [mayBeChanged, setMayBeChanged] = useState(false);
  // Asked when the outcome arrives and not when the change is sent, so a page left in between
  // counts as closed.
  const isOpen = useIsMounted();
  const { send, pending } = useRequest(ChangePinPasswordAction, {
    onSettled: (outcome) => finishChange(outcome, isOpen()),
    showsFailure: true,
  });

  const form = useForm(
    changeFields(texts, typedMode, (existing) => setTypedMode(modeOf(existing))),
    async (values) => {
      // `isPin` follows from what was typed as the existing secret, so the customer never chooses
      // the kind.
      const outcome = await send({ ...values, isPin });
      const doubt = doubtOf(outcome);
      if (doubt) return { form: doubt };
      if (outcome.kind === 'failure') setMayBeChanged(true);
      // A refusal can be about any of the fields.
      const { form: error } = formErrors(outcome, 'form', AlertMessage.PasswordUnconfirmed);
      // An earlier try without a response may have made the change. A refusal now can mean just
      // that the old secret is out of date, so the doubt is added to the shop's text.
      if (!mayBeChanged || outcome.kind !== 'refused') return { form: error };
      return { form: joinPresent([error, AlertMessage.PasswordUnconfirmed]) };
    },
  );

  return { form, isPin, pending };
}
