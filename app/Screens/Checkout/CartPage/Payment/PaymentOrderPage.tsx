import { useState } from 'react';
import type { PaymentMethod } from '@/foundation/constants/kinds';
import { useDraft } from '@/foundation/drafts';
import { useKeepParams } from '@/foundation/navigation/keptParams';
import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { checkoutDraft } from './checkoutState';
import { CheckoutVisit } from './CheckoutVisit';

/** Without the cart and the PayPal approval, which belonged to the session that has ended. */
const afterSignOut = (params: PaymentOrderParams) => ({
  ...params,
  cartGuestData: undefined,
  expressPaypal: undefined,
});

/**
 * Starts a fresh visit for each opening and each shopper. `navigate` can return to a checkout that
 * is still in the stack, and then only its parameters are new.
 */
export function PaymentOrderPage({ params }: ScreenProps<'PaymentOrder'>) {
  const { isLoggedIn } = useAuth();
  // For the sheet that asks a guest for it.
  useKeepParams('PaymentOrder', { guestEmail: params.guestEmail });
  /** Outlasts Back and a sign-out, or the default card would be charged instead. */
  const [chosenMethod, setChosenMethod] = useDraft<PaymentMethod | undefined>(
    checkoutDraft(params.cartType),
    'method',
    undefined,
  );
  const [visit, setVisit] = useState({ number: 0, openedWith: params, params });
  if (visit.openedWith !== params) {
    setVisit({ number: visit.number + 1, openedWith: params, params });
    if (params.cartType !== visit.openedWith.cartType) setChosenMethod(undefined);
  }
  useOnSignOut(() =>
    setVisit((ended) => ({
      ...ended,
      number: ended.number + 1,
      params: afterSignOut(ended.params),
    })),
  );

  return (
    <CheckoutVisit
      key={`${visit.number} ${isLoggedIn}`}
      params={visit.params}
      chosenMethod={chosenMethod}
      onChooseMethod={setChosenMethod}
    />
  );
}
