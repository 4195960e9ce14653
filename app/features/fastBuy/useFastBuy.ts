import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { currentTime } from '@/foundation/clock';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLatest } from '@/foundation/hooks/useLatest';
import { hidePurchaseMessage, showPurchaseMessage } from '@/foundation/messages/messages';
import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { joinPresent } from '@/foundation/text';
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
  goesElsewhere,
  isDearer,
  placedMessage,
  type EarlierOrder,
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
  /** As the screen shows it. Nothing if it is no longer for sale, which cancels an unsent order. */
  shown: (item: FastBuyItem) => FastBuyItem | undefined;
  /** As the latest message says, which the screen may not have shown yet. */
  latest: (item: FastBuyItem) => FastBuyItem | undefined;
  /** Loads its record again. Resolves with whether that worked. */
  reload: () => Promise<boolean>;
}

/** The parameters of the pages that a Fast Buy can lead to. */
interface FastBuyOptions {
  confirmation: Omit<OrderConfirmationParams, 'order'>;
  /** The recently-on-air lists have requests of their own. */
  actions?: typeof productActions | typeof LiveTVProductActions;
  live?: LiveItem;
  /** The screen may show a price that is too low, another destination, or what has sold out. */
  onOutdated?: () => void;
}

/** One tap, from the question whether Fast Buy is on until its order is answered. */
type Attempt =
  | { stage: 'checking' | 'inviting' | 'ordering'; item: FastBuyItem }
  /** `notice` and `earlier` tell why the shopper is asked. Without them, the item has instalments. */
  | { stage: 'choosing'; item: FastBuyItem; notice?: string; earlier?: EarlierOrder };

/** Only what is sold live can go. */
const OFF_AIR =
  'This item is no longer on air, so nothing was ordered. Look for it in Recently On Air.';
const LEFT_TOO_SOON = 'You left the page before your order was sent, so nothing was ordered.';
const PRICE_HAS_RISEN = 'The price has gone up. This is what it costs now.';
const PRICE_MAY_BE_OLD = "We couldn't check the price. This is the last one we know.";

const subjectOf = ({ productId }: FastBuyItem['order']) => `product ${String(productId)}`;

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
  const { confirmation, actions = productActions, live, onOutdated } = options;
  const dispatch = useAppDispatch();
  const purchase = usePurchase<OrderFamily>(actions.FastBuyPlaceOrderAction, { subjectOf });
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

  const item = attempt && live ? live.shown(attempt.item) : attempt?.item;

  function earlierOrderOf({ order }: FastBuyItem): EarlierOrder | undefined {
    if (purchase.mayBeBought(subjectOf(order))) return 'unconfirmed';
    return purchase.wasJustBought(subjectOf(order)) ? 'justPlaced' : undefined;
  }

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
      if (running.current?.stage === 'checking') showPurchaseMessage(LEFT_TOO_SOON);
      cancel();
    };
  });
  useOnSignOut(cancel);
  useOnWake(() => {
    checkedAt.current = 0;
  });

  function buy(tapped: FastBuyItem) {
    if (running.current || !isInFront()) return;
    if (!isLoggedIn) return navigate('Login');
    if (isPurchasing(...orderActions)) return showPurchaseMessage(AlertMessage.PurchaseUnderWay);
    void check(tapped);
  }

  /** `choice` comes from a payment sheet that was open for too long to trust its price. */
  async function check(seen: FastBuyItem, choice?: PaymentChoice): Promise<void> {
    const checking: Attempt = { stage: 'checking', item: seen };
    enter(checking);
    checkedAt.current = currentTime();
    const [status, loaded] = await Promise.all([
      dispatch(actions.FastBuyStatusGetAction()),
      live ? live.reload().then((isLoaded) => (isLoaded ? seen : undefined)) : loadRecords(seen),
    ]);
    if (running.current !== checking) return;
    // The phone has slept in the meantime.
    if (checkedAt.current === 0) return check(seen, choice);

    if ('message' in status) showPurchaseMessage(`Nothing was ordered. ${status.message}`);
    if (status.kind !== 'success' || !isInFront()) return end();
    const now = live ? live.latest(seen) : (loaded ?? seen);
    if (!now) return withdraw();
    const hasRisen = isDearer(now, seen);
    const hasMoved = goesElsewhere(now, seen);
    if (hasRisen || hasMoved) onOutdated?.();

    const isFastBuyOn = status.result.data?.enabled;
    if (!isFastBuyOn) return enter({ stage: 'inviting', item: now });
    const notice = joinPresent([
      hasRisen ? PRICE_HAS_RISEN : loaded ? undefined : PRICE_MAY_BE_OLD,
      hasMoved ? `The delivery has changed. It is now: ${now.destination}.` : undefined,
    ]);
    const earlier = earlierOrderOf(now);
    const mustChoose =
      choice === undefined
        ? asksHowToPay(now) || earlier !== undefined
        : choice === 'stavio' && !asksHowToPay(now);
    // The payment sheet says it from now on.
    if (earlier) hidePurchaseMessage();
    if (notice || mustChoose) return enter({ stage: 'choosing', item: now, notice, earlier });
    await placeOrder(now, choice ?? 'singlePay');
  }

  function withdraw() {
    if (!running.current || running.current.stage === 'ordering') return;
    end();
    showPurchaseMessage(OFF_AIR);
  }

  const isWithdrawn = attempt !== undefined && item === undefined;
  const onWithdrawn = useEffectEvent(withdraw);
  useEffect(() => {
    if (isWithdrawn) onWithdrawn();
  }, [isWithdrawn]);

  function pay(choice: PaymentChoice) {
    if (running.current?.stage !== 'choosing' || !item) return;
    const isOld = currentTime() - checkedAt.current > PRICE_HOLDS_MS;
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

    if (outcome.kind === 'refused') onOutdated?.();
    if (outcome.kind !== 'placed') return;
    const order = outcome.result.data;
    if (isOnShow.current && isInFront()) navigate('OrderConfirmation', { ...confirmation, order });
    else showPurchaseMessage(placedMessage(order));
  }

  // A live price can also rise while the payment sheet is open.
  const hasRisen = attempt && item && isDearer(item, attempt.item);
  const notice = attempt?.stage === 'choosing' ? attempt.notice : undefined;

  return {
    buy,
    attempt: attempt && item ? { ...attempt, item } : attempt,
    /** What has changed, for the payment sheet. */
    notice: hasRisen ? PRICE_HAS_RISEN : notice,
    pay,
    cancel,
  };
}
