import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { PlacedOrder } from '@/foundation/records/checkout';
import { createEntry } from '@/foundation/storage/entry';
import { json, plain } from '@/foundation/storage/forms';

const lastScreen = createEntry<string>('screenName', { form: plain });
const lastOrder = createEntry<PlacedOrder>('data', { form: json });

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
