/*
 * Sends the card picked on another page, which comes back as the route parameter CardData, to the
 * server for the next instalment. The effect waits until both pick and order are there, notes the
 * pick in a ref and passes it to moveTo, which clears the parameter and sends the request.
 */
import { useNavigation } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { messageOf } from '@/foundation/messageOf';
import { showSnackbar } from '@/foundation/messages/messages';
import type { OrderDetailsParams } from '@/foundation/navigation/params/orders';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { OrderDetail } from '@/foundation/records/orders';
import type { SavedCard } from '@/foundation/records/wallet';
import { ChangePaymentMethodAction } from '@/state/actions/orders';
import { useRequest } from '@/state/useRequest';
import { cardChangeBody } from './schedule';

/** Moves the next instalment to the card picked on "SavePayment", once `order` is there. */
export function useCardChange(params: OrderDetailsParams, order: OrderDetail | undefined) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { navigate } = useNavigate();
  // The card page gets the parameters without CardData, so an earlier pick doesn't travel along.
  const { CardData, ...fullOrderDetils } = params;
  const handled = useRef<SavedCard>(undefined);
  const change = useRequest(ChangePaymentMethodAction, {
    onSettled: (outcome) => {
      if (outcome.kind !== 'success') return;
      const message = messageOf(outcome.result);
      if (message) showSnackbar(message);
    },
  });

  // An effect event sees the latest order and navigation without making them dependencies of the
  // effect.
  const moveTo = useEffectEvent((card: SavedCard) => {
    // A pick counts once. Left in the route, it would also move a later instalment.
    navigation.setParams({ CardData: undefined });
    // Undefined when no instalment is pending; the pick is then dropped without a request.
    const body = order && cardChangeBody(order, card);
    if (body) void change.send(body);
  });

  useEffect(() => {
    // A reloaded order reruns the effect with the same pick, which the ref stops from being sent
    // twice. Clearing the parameter resets the ref too.
    const isNew = CardData !== handled.current;
    // Leaves the ref untouched while the order is missing, so the pick is still new when it
    // arrives.
    if (!order || !isNew) return;
    handled.current = CardData;
    if (CardData) moveTo(CardData);
  }, [CardData, order]);

  return {
    isPicked: CardData !== undefined,
    isChanging: change.pending,
    navigateToChangePaymentMethodPage: () =>
      navigate('SavePayment', {
        fromPageName: 'orderDetails',
        status: params.orderItemType?.orderStatus,
        fullOrderDetils,
      }),
  };
}
