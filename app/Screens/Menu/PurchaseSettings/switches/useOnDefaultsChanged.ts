import { useNavigate } from '@/foundation/navigation/useNavigate';
import {
  AddNewAddressAction,
  EditNewAddressAction,
  SetDefaultAddresstAction,
} from '@/state/actions/addresses';
import { AddPaymentCardAction, SetDefaultPayMethodAPIAction } from '@/state/actions/wallet';
import { useOnAnyOutcome } from '@/state/listening';

/** Calls `listener` when a save from a detail page ends after the customer has come back here. */
export function useOnDefaultsChanged(listener: () => void) {
  const { isInFront } = useNavigate();
  const notify = () => isInFront() && listener();

  useOnAnyOutcome(AddNewAddressAction, notify);
  useOnAnyOutcome(EditNewAddressAction, notify);
  useOnAnyOutcome(SetDefaultAddresstAction, notify);
  useOnAnyOutcome(AddPaymentCardAction, notify);
  useOnAnyOutcome(SetDefaultPayMethodAPIAction, notify);
}
