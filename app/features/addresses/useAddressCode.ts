import { useEffect, useState } from 'react';
import { useSheet } from '@/components/overlays/useSheet';
import { useLatest } from '@/foundation/hooks/useLatest';
import { messageOf } from '@/foundation/messageOf';
import { failureText, showFailure } from '@/foundation/messages/failures';
import { showPlainToast } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { AddressFormPayload } from '@/foundation/payloads/account';
import type { ApiResponse } from '@/foundation/records/common';
import { getEmailId, getPhoneHomeNumber } from '@/foundation/storage/accessors';
import { asText } from '@/foundation/text';
import {
  GetProfileDataAction,
  OtpRequestAPIAction,
  OtpRequestResendAPIAction,
  OtpVerifyAPIAction,
} from '@/state/actions/account';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { isCustomer } from '@/state/signInFlag';
import { useRequest } from '@/state/useRequest';

const VERIFIED = 'OTP verified successfully.';

const showAsError = (response: ApiResponse) => showFailure(messageOf(response));

function showMessage(response: ApiResponse) {
  const message = messageOf(response);
  if (message) showPlainToast(message, { length: 'long' });
}

const readRecipient = async () => asText((await getEmailId()) || (await getPhoneHomeNumber()));

export type AddressCode = ReturnType<typeof useAddressCode>;

/**
 * Holds an address back until the customer has entered a one-time code, or the back end says that
 * none is needed. Draw it with `AddressCodeStep`.
 */
export function useAddressCode(
  onConfirmed: (address: AddressFormPayload) => void,
  isNeeded: boolean,
) {
  const dispatch = useAppDispatch();
  const { isInFront } = useNavigate();
  const confirmed = useLatest(onConfirmed);
  const [isRequesting, setIsRequesting] = useState(false);
  const [problem, setProblem] = useState<string>();
  /** A code got no response. If it was right, it is refused from then on. */
  const [mayBeVerified, setMayBeVerified] = useState(false);
  const sheet = useSheet<{ address: AddressFormPayload; recipient: string }>();

  // The code goes to the account's address, which may have changed since the sign-in.
  useEffect(() => {
    if (isNeeded && isCustomer()) void dispatch(GetProfileDataAction());
  }, [dispatch, isNeeded]);

  const resend = useRequest(OtpRequestResendAPIAction, {
    onSuccess: ({ result }) => {
      if (result?.data?.isAuthenticated === true) finish();
      else showMessage(result);
    },
  });
  const verification = useRequest(OtpVerifyAPIAction, {
    onFailure: ({ kind, message }) => {
      setProblem(message);
      if (kind === 'failure') setMayBeVerified(true);
      // This also tells whether a code is still needed.
      else if (mayBeVerified) void resend.send();
    },
  });

  function cancel() {
    resend.reset();
    verification.reset();
    sheet.close();
  }
  useOnSignOut(cancel);

  function finish() {
    if (sheet.subject) confirmed.current(sheet.subject.address);
    cancel();
    showPlainToast(VERIFIED);
  }

  async function confirm(address: AddressFormPayload) {
    setIsRequesting(true);
    // Not `useRequest`: an address that needs no code is saved even if the page has been left.
    const [outcome, recipient] = await Promise.all([
      dispatch(OtpRequestAPIAction()),
      readRecipient(),
    ]);
    setIsRequesting(false);
    if (outcome.kind !== 'success') return;

    const { result } = outcome;
    const isAuthenticated = result?.data?.isAuthenticated;
    if (isAuthenticated === true) return confirmed.current(address);
    if (isAuthenticated !== false) return showAsError(result);
    setProblem(undefined);
    setMayBeVerified(false);
    sheet.open({ address, recipient });
    if (isInFront()) showMessage(result);
  }

  async function verify(code: string) {
    setProblem(undefined);
    const outcome = await verification.send({ code });
    if (outcome.kind !== 'success' || !sheet.subject) return;

    const { result } = outcome;
    if (result?.message !== VERIFIED) return setProblem(failureText(messageOf(result)));
    finish();
  }

  return {
    confirm: (address: AddressFormPayload) => void confirm(address),
    isRequesting,
    /** Where the code went, while the customer is asked for it. */
    recipient: sheet.subject?.recipient,
    verify: (code: string) => void verify(code),
    isVerifying: verification.pending,
    /** Why the code was not accepted. */
    problem,
    resend: () => void resend.send(),
    cancel,
  };
}
