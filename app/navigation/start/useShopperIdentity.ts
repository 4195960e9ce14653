import { SFMCSetAttributesEvent, UXCamSetAttributesEvent } from '@/foundation/analytics/profile';
import { setDYidServer, setDYidSession } from '@/foundation/storage/accessors';
import { AuthenticationAction } from '@/state/actions/authentication';
import { DYCustomCodeAction } from '@/state/actions/personalisation';
import { useOnAnySuccess } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';

/** Keeps up with who the shopper is, whichever screen's request has told. */
export function useShopperIdentity() {
  const { setIsLoggedIn } = useAuth();

  useOnAnySuccess(AuthenticationAction, ({ result }) => {
    if (!result.data) return;
    if (result.data.customerNo) setIsLoggedIn(true);
    void SFMCSetAttributesEvent();
    void UXCamSetAttributesEvent();
  });

  useOnAnySuccess(DYCustomCodeAction, ({ result }) => {
    for (const { name, value } of result.cookies ?? []) {
      if (value && name === '_dyid_server') void setDYidServer(value);
      if (value && name === '_dyjsession') void setDYidSession(value);
    }
  });
}
