import { useSheet } from '@/components/overlays/useSheet';
import { checkoutDraft } from '@/foundation/constants/drafts';
import { useDraft } from '@/foundation/drafts';
import type { ExpressPaypalParams } from '@/foundation/navigation/params/checkout';
import { setguestEmail } from '@/foundation/storage/accessors';
import {
  GuestEmailCheckoutAPIAction,
  GuestEmailCheckoutDataClearAction,
} from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { formErrors } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { useLeaving } from '../useLeaving';

/** Takes a guest on to the payment with nothing but an e-mail address, which a sheet asks for. */
export function useGuestCheckout({
  expressPaypal,
  paypaltoken,
  paypalorderId,
}: ExpressPaypalParams) {
  const sheet = useSheet();
  const dispatch = useAppDispatch();
  const { openInstead } = useLeaving();
  const [formerEmail, setFormerEmail] = useDraft<string | undefined>(
    checkoutDraft('fpc'),
    'guestEmail',
    undefined,
  );
  const request = useRequest(GuestEmailCheckoutAPIAction, { showsFailure: true });

  async function continueAs(guestEmail: string) {
    const outcome = await request.send({ email: guestEmail });
    if (outcome.kind !== 'success') return formErrors(outcome, 'email');
    sheet.close();
    // The payment page reads the address from the device as soon as it opens.
    await setguestEmail(guestEmail);
    setFormerEmail(guestEmail);
    // A later call for the sign-in page would return to this one, and close the checkout.
    openInstead('PaymentOrder', {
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
    /** The one that was given before a look into the cart. */
    formerEmail,
    pending: request.pending,
  };
}
