import { useNavigation } from '@react-navigation/native';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { showSnackbar } from '@/foundation/messages/messages';
import type { OrderDetailsParams } from '@/foundation/navigation/params/orders';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { OrderDetail } from '@/foundation/records/orders';
import type { SavedCard } from '@/foundation/records/wallet';
import { messageOf, refusalOf } from '@/foundation/refusal';
import { ChangePaymentMethodAction, ChangePaymentMethodClearAction } from '@/state/actions/orders';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { cardChangeBody } from './schedule';

/** Moves the next instalment to the card picked on "SavePayment", once `order` is there. */
export function useCardChange(params: OrderDetailsParams, order: OrderDetail | undefined) {
  // Not `useRequest`: a refusal must be shown even if the page has closed.
  const dispatch = useAppDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { navigate } = useNavigate();
  // From the store, because the page that sent the change may have been closed since.
  const isUnderWay = useAppSelector((state) => state.ChangePaymentMethodReducer.onLoad);
  const { CardData, ...fullOrderDetils } = params;
  const handled = useRef<SavedCard>(undefined);

  const change = useEffectEvent(async (body: ReturnType<typeof cardChangeBody>) => {
    // A pick counts once. Left in the route, it would also move a later instalment.
    navigation.setParams({ CardData: undefined });
    if (!body) return;
    const outcome = await dispatch(ChangePaymentMethodAction(body));
    if (outcome.kind !== 'success') return;
    const message = refusalOf(outcome.result) ?? messageOf(outcome.result);
    if (message) showSnackbar(message);
    dispatch(ChangePaymentMethodClearAction());
  });

  useEffect(() => {
    const isNew = CardData !== handled.current;
    if (!order || !isNew) return;
    handled.current = CardData;
    if (CardData) void change(cardChangeBody(order, CardData));
  }, [CardData, order]);

  return {
    isChanging: isUnderWay || CardData !== undefined,
    navigateToChangePaymentMethodPage: () =>
      navigate('SavePayment', {
        fromPageName: 'orderDetails',
        status: params.orderItemType?.orderStatus,
        fullOrderDetils,
      }),
  };
}
