import { useState } from 'react';
import { showAmount } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { redeemGiftCardAction, storeCreditBalanceAction } from '@/state/actions/wallet';
import { useOnAnyOutcome, useOnSignOut } from '@/state/listening';
import { useRequest } from '@/state/useRequest';

export function useStoreCredit() {
  const { isInFront } = useNavigate();
  const [balance, setBalance] = useState<string>();

  const request = useRequest(storeCreditBalanceAction, {
    // A response without an amount leaves the last one on show, or a retry.
    onSuccess: ({ result: { result: response } }) =>
      setBalance((shown) => showAmount(response.data?.data) || shown),
  });
  const reload = () => void request.send();

  useOnFocus(reload);
  // A redemption may end after the customer has come here, and one that failed may have counted.
  useOnAnyOutcome(redeemGiftCardAction, () => isInFront() && reload());
  useOnSignOut(() => setBalance(undefined));

  const hasEnded = !request.pending && Boolean(request.failure ?? request.result);
  return { balance, isLoading: request.pending, failed: hasEnded && balance === undefined, reload };
}
