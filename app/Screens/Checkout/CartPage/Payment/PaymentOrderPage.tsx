import { useEffect, useEffectEvent, useState } from 'react';
import { checkoutDraft } from '@/foundation/constants/drafts';
import { useDraft } from '@/foundation/drafts';
import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import type { Choices } from './checkoutState';
import { CheckoutVisit } from './CheckoutVisit';

/** Without the cart and the PayPal approval, which belonged to the session that has ended. */
const afterSignOut = (params: PaymentOrderParams) => ({
  ...params,
  shownInCart: undefined,
  cartGuestData: undefined,
  expressPaypal: undefined,
});

/**
 * Starts a fresh visit for each opening and each shopper. `navigate` can return to a checkout that
 * is still in the stack, and then only its parameters are new.
 */
export function PaymentOrderPage({ params }: ScreenProps<'PaymentOrder'>) {
  const { isLoggedIn } = useAuth();
  /** Outlast Back and a sign-out, or another card would be charged, and another address billed. */
  const [choices, setChoices] = useDraft<Choices | undefined>(
    checkoutDraft(params.cartType),
    'choices',
    undefined,
  );
  const choose = (changed: Choices) => setChoices((others) => ({ ...others, ...changed }));

  // After Back or a sign-in, no card must pay instead of the PayPal account that was approved.
  const keepPayPal = useEffectEvent(() => choose({ selectedPaymentMethod: 'payPal' }));
  useEffect(() => {
    if (params.expressPaypal) keepPayPal();
  }, [params]);

  const [visit, setVisit] = useState({ number: 0, openedWith: params, params });
  if (visit.openedWith !== params) {
    setVisit({ number: visit.number + 1, openedWith: params, params });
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
      choices={choices}
      onChoose={choose}
    />
  );
}
