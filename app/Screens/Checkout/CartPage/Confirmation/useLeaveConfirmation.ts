import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { createEntry } from '@/foundation/storage/entry';
import { plain } from '@/foundation/storage/forms';
import { lastOrder } from '@/foundation/storage/lastOrder';

const lastScreen = createEntry<string>('screenName', { form: plain });

/** Takes the back key, and returns the handler of "Continue Shopping". */
export function useLeaveConfirmation({ order, fromScreen, filter }: OrderConfirmationParams) {
  const { navigate, goBack } = useNavigate();
  const goHome = () => navigate('Home');

  const returnTo = {
    LIVETV: () => navigate('LiveTVShow'),
    PDP: goBack,
    RecentlyOnAir: () => navigate('RecentlyOnAir', { filter }),
    RecentlyOnAirPLP: () => navigate('LiveTVShow', { filter }),
  };
  const returnToOrigin = fromScreen && fromScreen !== 'HOME' ? returnTo[fromScreen] : undefined;

  async function rememberAndGoHome() {
    await lastScreen.set('OrderConfirmation');
    // The entry is not encrypted, so a new account's session stays out of it.
    await lastOrder.set(order && { ...order, user: undefined });
    goHome();
  }

  useHardwareBack(returnToOrigin ?? goHome);
  return returnToOrigin ?? (() => void rememberAndGoHome());
}
