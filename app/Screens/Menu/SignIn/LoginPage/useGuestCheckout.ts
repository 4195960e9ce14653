import { useSheet } from '@/components/overlays/useSheet';
import type { ExpressPaypalParams } from '@/foundation/navigation/params/checkout';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { setguestEmail } from '@/foundation/storage/accessors';
import {
  GuestEmailCheckoutAPIAction,
  GuestEmailCheckoutDataClearAction,
} from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { formErrors } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';

/** Takes a guest on to the payment with nothing but an e-mail address, which a sheet asks for. */
export function useGuestCheckout({
  expressPaypal,
  paypaltoken,
  paypalorderId,
}: ExpressPaypalParams) {
  const sheet = useSheet();
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const request = useRequest(GuestEmailCheckoutAPIAction, { showsFailure: true });

  async function continueAs(guestEmail: string) {
    const outcome = await request.send({ email: guestEmail });
    if (outcome.kind !== 'success') return formErrors(outcome, 'email');
    sheet.close();
    // The payment page reads the address from the device as soon as it opens.
    await setguestEmail(guestEmail);
    navigate('PaymentOrder', {
      cartType: 'fpc',
      cartGuestData: outcome.result,
      guestEmail,
      expressPaypal,
      paypaltoken,
      paypalorderId,
      screen: 'Cart',
    });
    dispatch(GuestEmailCheckoutDataClearAction());
    return {};
  }

  /** Whoever closes the sheet does not want to go on any more. */
  function close() {
    request.reset();
    sheet.close();
  }

  useOnSignOut(sheet.close);

  return {
    isOpen: sheet.isOpen,
    open: () => sheet.open(),
    close,
    continueAs,
    pending: request.pending,
  };
}
