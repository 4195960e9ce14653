import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLatest } from '@/foundation/hooks/useLatest';
import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import type { FastBuyParams } from '@/foundation/navigation/params/purchaseSettings';
import type { LoginParams } from '@/foundation/navigation/params/signIn';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useDeviceFingerprint } from '@/platform/useDeviceFingerprint';
import { LiveTVProductActions } from '@/state/actions/liveTv';
import {
  FastBuyPlaceOrderAction,
  FastBuyPlaceOrderClearAction,
  FastBuyPlaceOrderScreenTypeAction,
  FastBuyStatusGetAction,
  FastBuyStatusGetClearAction,
} from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { isPurchasing, showPurchaseMessage, usePurchase } from '@/state/usePurchase';
import { asksHowToPay, placedMessage, type FastBuyItem, type PaymentChoice } from './fastBuyRules';
import { acceptedResponse, showRefusal } from './switchRequests';

const productActions = {
  FastBuyStatusGetAction,
  FastBuyStatusGetClearAction,
  FastBuyPlaceOrderAction,
  FastBuyPlaceOrderClearAction,
};

const orderActions = [FastBuyPlaceOrderAction, LiveTVProductActions.FastBuyPlaceOrderAction];
type OrderFamily = (typeof orderActions)[number]['family'];

/** Records in the store which screen places the order. */
const SCREEN_TYPES = {
  PDP: FastBuyPlaceOrderScreenTypeAction('PDPSCREEN'),
  HOME: FastBuyPlaceOrderScreenTypeAction('HOMEPAGESCREEN'),
  LIVETV: FastBuyPlaceOrderScreenTypeAction('LIVETVSCREEN'),
  RecentlyOnAir: LiveTVProductActions.FastBuyPlaceOrderScreenTypeAction('RecentlyOnAir'),
  RecentlyOnAirPLP: LiveTVProductActions.FastBuyPlaceOrderScreenTypeAction('RecentlyOnAir'),
};

/** The parameters of the pages that a Fast Buy can lead to. */
interface FastBuyOptions {
  confirmation: Omit<OrderConfirmationParams, 'order'>;
  login?: LoginParams;
  settings?: FastBuyParams;
  /** The recently-on-air lists have requests of their own. */
  actions?: typeof productActions | typeof LiveTVProductActions;
  /**
   * For an item whose figures can change: what they are now. Nothing means that it is no longer
   * for sale, which cancels an order that has not been sent. The order itself is fixed by the tap.
   */
  follow?: (tapped: FastBuyItem) => Omit<FastBuyItem, 'order'> | undefined;
}

/** One tap, from the question whether Fast Buy is on until its order is answered. */
interface Attempt {
  stage: 'checking' | 'inviting' | 'choosing' | 'ordering';
  item: FastBuyItem;
}

const NO_LONGER_FOR_SALE = 'This item is no longer available, so nothing was ordered.';

export type FastBuy = ReturnType<typeof useFastBuy>;

/**
 * Buys with the customer's default address and card; `FastBuySheets` draws what it needs.
 * One tap is at most one order. Leaving the screen cancels it until it is sent; once it is sent,
 * the shopper sees how it ended, wherever they are by then.
 */
export function useFastBuy(options: FastBuyOptions) {
  const { confirmation, login, settings, actions = productActions, follow } = options;
  const dispatch = useAppDispatch();
  const purchase = usePurchase<OrderFamily>(actions.FastBuyPlaceOrderAction);
  const { navigate, isInFront } = useNavigate();
  const { isLoggedIn } = useAuth();
  const fingerprint = useLatest(useDeviceFingerprint());
  const [attempt, setAttempt] = useState<Attempt>();
  // Taps can come faster than renders, so they are judged by this.
  const running = useRef<Attempt>(undefined);
  // False also when the route is still in front, but has moved on to another product.
  const isOnShow = useRef(false);

  function asItIsNow(tapped: FastBuyItem) {
    const figures = follow ? follow(tapped) : tapped;
    return figures && { ...figures, order: tapped.order };
  }
  const latestItem = useLatest(asItIsNow);
  const liveItem = attempt && asItIsNow(attempt.item);

  function enter(next?: Attempt) {
    running.current = next;
    setAttempt(next);
  }

  function end() {
    enter(undefined);
    dispatch(actions.FastBuyStatusGetClearAction());
  }

  function cancel() {
    if (running.current && running.current.stage !== 'ordering') end();
  }

  useOnFocus(() => {
    isOnShow.current = true;
    return () => {
      isOnShow.current = false;
      cancel();
    };
  });
  useOnSignOut(cancel);

  function withdraw() {
    if (!running.current || running.current.stage === 'ordering') return;
    end();
    showPurchaseMessage(NO_LONGER_FOR_SALE);
  }

  const isWithdrawn = attempt !== undefined && liveItem === undefined;
  const onWithdrawn = useEffectEvent(withdraw);
  useEffect(() => {
    if (isWithdrawn) onWithdrawn();
  }, [isWithdrawn]);

  async function buy(item: FastBuyItem) {
    if (running.current || !isInFront()) return;
    if (!isLoggedIn) return navigate('Login', login);
    if (isPurchasing(...orderActions)) return showPurchaseMessage(AlertMessage.PurchaseUnderWay);

    const checking: Attempt = { stage: 'checking', item };
    enter(checking);
    const status = await dispatch(actions.FastBuyStatusGetAction());
    if (running.current !== checking) return;

    const now = latestItem.current(item);
    const response = acceptedResponse(status);
    showRefusal(status);
    if (!response || !isInFront()) end();
    else if (!now) withdraw();
    else if (response.data?.enabled !== true) enter({ stage: 'inviting', item });
    else if (asksHowToPay(now)) enter({ stage: 'choosing', item });
    else await placeOrder(item, 'singlePay');
  }

  function pay(choice: PaymentChoice) {
    if (running.current?.stage === 'choosing') void placeOrder(running.current.item, choice);
  }

  async function placeOrder(item: FastBuyItem, choice: PaymentChoice) {
    enter({ stage: 'ordering', item });
    if (confirmation.fromScreen) dispatch(SCREEN_TYPES[confirmation.fromScreen]);
    const outcome = await purchase.send({
      ...item.order,
      signifydFingerprint: fingerprint.current,
      isStavio: choice === 'stavio',
    });
    dispatch(actions.FastBuyPlaceOrderClearAction());
    end();

    if (outcome.kind !== 'placed') return;
    const order = outcome.result.data;
    if (isOnShow.current && isInFront()) navigate('OrderConfirmation', { ...confirmation, order });
    else showPurchaseMessage(placedMessage(order));
  }

  return {
    buy: (item: FastBuyItem) => void buy(item),
    attempt: attempt && liveItem ? { ...attempt, item: liveItem } : attempt,
    pay,
    cancel,
    settings,
  };
}
