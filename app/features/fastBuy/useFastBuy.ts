import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLatest } from '@/foundation/hooks/useLatest';
import { showFailure } from '@/foundation/messages/failures';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import type { FastBuyParams } from '@/foundation/navigation/params/purchaseSettings';
import type { LoginParams } from '@/foundation/navigation/params/signIn';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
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
import { isPurchasing, usePurchase } from '@/state/usePurchase';
import {
  asksHowToPay,
  isDearer,
  placedMessage,
  type FastBuyItem,
  type PaymentChoice,
} from './fastBuyRules';
import { useItemRecords } from './useItemRecords';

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

/** For an item whose figures change while it is on show. */
interface LiveItem {
  /** As it is now. Nothing if it is no longer for sale, which cancels an order not yet sent. */
  now: (item: FastBuyItem) => FastBuyItem | undefined;
  /** Loads its record again. Resolves with whether that worked. */
  reload: () => Promise<boolean>;
}

/** The parameters of the pages that a Fast Buy can lead to. */
interface FastBuyOptions {
  confirmation: Omit<OrderConfirmationParams, 'order'>;
  login?: LoginParams;
  settings?: FastBuyParams;
  /** The recently-on-air lists have requests of their own. */
  actions?: typeof productActions | typeof LiveTVProductActions;
  live?: LiveItem;
  /** The screen shows a price that is too low. */
  onPriceRise?: () => void;
}

/** One tap, from the question whether Fast Buy is on until its order is answered. */
type Attempt =
  | { stage: 'checking' | 'inviting' | 'ordering'; item: FastBuyItem }
  | { stage: 'checked'; item: FastBuyItem; findings: Findings }
  /** `notice` tells why the shopper is asked. Without it, the item has instalments. */
  | { stage: 'choosing'; item: FastBuyItem; notice?: string };

interface Findings {
  /** With the figures that the shopper has seen. */
  seen: FastBuyItem;
  /** Made already, in a payment sheet whose price had to be checked again. */
  choice?: PaymentChoice;
  isFastBuyOn: boolean;
  isPriceKnown: boolean;
}

const NO_LONGER_FOR_SALE = 'This item is no longer available, so nothing was ordered.';
const PRICE_HAS_RISEN = 'The price has gone up. This is what it costs now.';
const PRICE_MAY_BE_OLD = "We couldn't check the price. This is the last one we know.";

/** For how long a payment sheet can be open before its price is checked again. */
const PRICE_HOLDS_MS = 60_000;

export type FastBuy = ReturnType<typeof useFastBuy>;

/**
 * Buys with the customer's default address and card; `FastBuySheets` draws what it needs.
 * One tap is at most one order, and never at a higher price than the shopper has seen: the price
 * is checked beside the Fast Buy status. Leaving the screen cancels the order until it is sent;
 * once it is sent, the shopper sees how it ended, wherever they are by then.
 */
export function useFastBuy(options: FastBuyOptions) {
  const { confirmation, login, settings, actions = productActions, live, onPriceRise } = options;
  const dispatch = useAppDispatch();
  const purchase = usePurchase<OrderFamily>(actions.FastBuyPlaceOrderAction);
  const { navigate, isInFront } = useNavigate();
  const { isLoggedIn } = useAuth();
  const fingerprint = useLatest(useDeviceFingerprint());
  const loadRecords = useItemRecords();
  const [attempt, setAttempt] = useState<Attempt>();
  // Taps can come faster than renders, so they are judged by this.
  const running = useRef<Attempt>(undefined);
  const checkedAt = useRef(0);
  // False also when the route is still in front, but has moved on to another product.
  const isOnShow = useRef(false);

  const item = attempt && live ? live.now(attempt.item) : attempt?.item;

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
  useOnWake(() => {
    checkedAt.current = 0;
  });

  function buy(tapped: FastBuyItem) {
    if (running.current || !isInFront()) return;
    if (!isLoggedIn) return navigate('Login', login);
    if (isPurchasing(...orderActions)) return showPurchaseMessage(AlertMessage.PurchaseUnderWay);
    void check(tapped);
  }

  async function check(seen: FastBuyItem, choice?: PaymentChoice) {
    const checking: Attempt = { stage: 'checking', item: seen };
    enter(checking);
    checkedAt.current = Date.now();
    const [status, loaded] = await Promise.all([
      dispatch(actions.FastBuyStatusGetAction()),
      live ? live.reload().then((isLoaded) => (isLoaded ? seen : undefined)) : loadRecords(seen),
    ]);
    if (running.current !== checking) return;

    if ('message' in status) showFailure(status.message);
    if (status.kind !== 'success' || !isInFront()) return end();
    const isFastBuyOn = status.result.data?.enabled === true;
    const findings = { seen, choice, isFastBuyOn, isPriceKnown: loaded !== undefined };
    // The next render brings the live figures of the record that has just been loaded.
    enter({ stage: 'checked', item: loaded ?? seen, findings });
  }

  function proceed({ seen, choice, isFastBuyOn, isPriceKnown }: Findings) {
    if (running.current !== attempt || !item) return;
    const hasRisen = isDearer(item, seen);
    if (hasRisen) onPriceRise?.();

    if (!isFastBuyOn) return enter({ stage: 'inviting', item });
    // The phone has slept in the meantime.
    if (checkedAt.current === 0) return void check(seen, choice);
    const notice = hasRisen ? PRICE_HAS_RISEN : isPriceKnown ? undefined : PRICE_MAY_BE_OLD;
    const mustChoose = asksHowToPay(item) ? choice === undefined : choice === 'stavio';
    if (notice || mustChoose) enter({ stage: 'choosing', item, notice });
    else void placeOrder(item, choice ?? 'singlePay');
  }

  function withdraw() {
    if (!running.current || running.current.stage === 'ordering') return;
    end();
    showPurchaseMessage(NO_LONGER_FOR_SALE);
  }

  const isWithdrawn = attempt !== undefined && item === undefined;
  const onWithdrawn = useEffectEvent(withdraw);
  useEffect(() => {
    if (isWithdrawn) onWithdrawn();
  }, [isWithdrawn]);

  const findings = attempt?.stage === 'checked' ? attempt.findings : undefined;
  const onChecked = useEffectEvent(proceed);
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the live price is known only now
    if (findings) onChecked(findings);
  }, [findings]);

  function pay(choice: PaymentChoice) {
    if (running.current?.stage !== 'choosing' || !item) return;
    const isOld = Date.now() - checkedAt.current > PRICE_HOLDS_MS;
    void (isOld ? check(item, choice) : placeOrder(item, choice));
  }

  async function placeOrder(bought: FastBuyItem, choice: PaymentChoice) {
    enter({ stage: 'ordering', item: bought });
    if (confirmation.fromScreen) dispatch(SCREEN_TYPES[confirmation.fromScreen]);
    const outcome = await purchase.send({
      ...bought.order,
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
    buy,
    attempt: attempt && item ? { ...attempt, item } : attempt,
    pay,
    cancel,
    settings,
  };
}
