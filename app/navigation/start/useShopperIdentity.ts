import { SFMCSetAttributesEvent, UXCamSetAttributesEvent } from '@/foundation/analytics/profile';
import type { LoginData } from '@/foundation/records/session';
import { AuthenticationAction, RegisterAuthenticationAction } from '@/state/actions/authentication';
import { CartPlaceOrderAPIAction } from '@/state/actions/cart';
import { useOnAnySuccess } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';

/** Keeps up with who the shopper is, whichever screen's request has told. */
export function useShopperIdentity() {
  const { setIsLoggedIn } = useAuth();

  function greet(shopper?: LoginData) {
    if (!shopper) return;
    if (shopper.customerNo) setIsLoggedIn(true);
    void SFMCSetAttributesEvent();
    void UXCamSetAttributesEvent();
  }

  useOnAnySuccess(AuthenticationAction, ({ result }) => greet(result.data));
  useOnAnySuccess(RegisterAuthenticationAction, ({ result }) => greet(result.data));
  useOnAnySuccess(CartPlaceOrderAPIAction, ({ result }) => {
    if (result.data?.orderNumber) greet(result.data.user);
  });
}
