import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { placedMessage } from '@/features/fastBuy/fastBuyRules';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import { useHardwareBack } from '@/foundation/navigation/useHardwareBack';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { DOUBLE_TAP_MS } from '@/foundation/reactionTimes';
import { createEntry } from '@/foundation/storage/entry';
import { plain } from '@/foundation/storage/forms';
import { lastOrder } from '@/foundation/storage/lastOrder';

const lastScreen = createEntry<string>('screenName', { form: plain });

/** A Back that was meant for the page before can close the confirmation as soon as it opens. */
function useTellIfUnread({ order, isReopened }: OrderConfirmationParams) {
  const navigation = useNavigation();
  useEffect(() => {
    if (!order || isReopened) return;
    const openedAt = performance.now();
    return navigation.addListener('beforeRemove', () => {
      if (performance.now() - openedAt < DOUBLE_TAP_MS) showPurchaseMessage(placedMessage(order));
    });
  }, [navigation, order, isReopened]);
}

/** Takes the back key, and returns the handler of "Continue Shopping". */
export function useLeaveConfirmation(params: OrderConfirmationParams) {
  const { order, fromScreen, filter } = params;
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

  useTellIfUnread(params);
  useHardwareBack(returnToOrigin ?? goHome);
  return returnToOrigin ?? (() => void rememberAndGoHome());
}
