import { useRef, useState } from 'react';
import { usePageView } from '@/components/personalisation/usePageView';
import { saveResultOf } from '@/features/savedEntries/useSavedEntries';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { checkoutDraft } from '@/foundation/constants/drafts';
import { forgetDraft } from '@/foundation/drafts';
import { useOneAtATime } from '@/foundation/hooks/useOneAtATime';
import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { CartData } from '@/foundation/records/cart';
import type { ApiResponse } from '@/foundation/records/common';
import { joinPresent } from '@/foundation/text';
import type { Outcome } from '@/state/outcome';
import { useAuth } from '@/state/signInFlag';
import { contentsOf, linesOf } from '../blocks/cartFacts';
import { useCartOptions } from '../blocks/useCartOptions';
import {
  choicesAmong,
  openingState,
  withCart,
  type CheckoutState,
  type Choices,
} from './checkoutState';
import { changesBetween, changeText, type Part } from './orderChanges';
import { useCheckoutCart } from './useCheckoutCart';

export type Checkout = ReturnType<typeof useCheckout>;

/** What is said above "Place Order" until the order changes. */
interface Notice {
  /** Why an order was not placed. */
  reason?: string;
  changed: Part[];
  about: CheckoutState;
}

interface Change {
  /** Tells the control that shows it as under way. */
  id: string;
  send: () => Promise<
    Outcome<
      'ADD_NEW_ADDRESS' | 'ADD_PAYMENT_CARD' | 'API_SET_DEFAULT_PAYMENTMETHOD' | 'SAVE_GIFT_MESSAGE'
    >
  >;
  /** Most changes show only in the cart, so they go on to load it. */
  onAccepted: (response: ApiResponse) => unknown;
  /** If the response was lost, tells from the reloaded cart whether the change was made. */
  isMade?: (current: CheckoutState) => boolean;
}

export interface CheckoutOptions {
  params: PaymentOrderParams;
  /** Made in an earlier visit. */
  choices: Choices | undefined;
  onChoose: (choices: Choices) => void;
}

/** One visit of the checkout: its state, its cart, and the changes that the sections send. */
export function useCheckout({ params, choices, onChoose }: CheckoutOptions) {
  const { isLoggedIn: isLogin } = useAuth();
  const [state, setState] = useState(() => openingState(params, isLogin, choices));
  const endTrace = useScreenTrace(
    params.cartType === 'auction' ? 'ZACheckoutPage' : 'FPCCheckoutPage',
  );
  usePageView('/paymentorder');

  /** A guest's page can open with an old cart, as by the browser's Forward. */
  const hasOwnCart = useRef(false);

  function onCart(cart: CartData) {
    hasOwnCart.current = true;
    setState((current) => withCart(current, cart));
    if (linesOf(cart).length === 0) forgetOrder();
    endTrace();
  }

  const { status, load, chosenWins } = useCheckoutCart({ params, isLogin, onCart });
  const draft = checkoutDraft(params.cartType, chosenWins[0]);

  /** For one that was placed, or whose cart is empty. */
  function forgetOrder() {
    forgetDraft(checkoutDraft(params.cartType));
    forgetDraft(draft);
  }

  const [notice, setNotice] = useState<Notice>();
  const items = contentsOf(state.cart).items;
  const [agreedItems, setAgreedItems] = useState(params.shownInCart?.items ?? '');
  if (!agreedItems && items) setAgreedItems(items);
  const options = useCartOptions({
    cartType: 'auction',
    cart: state.cart,
    // Not `draft`: the texts for the other cart belong to its page.
    draft: checkoutDraft('auction', chosenWins[0]),
    // The response holds the wins that were last selected, perhaps on another device.
    onCart: (cart) => (contentsOf(cart).items === items ? onCart(cart) : void load()),
    onInDoubt: load,
  });
  const { run, changing } = useOneAtATime();

  /** Sends a change, unless another one is under way. */
  async function change({ id, send, onAccepted, isMade }: Change) {
    const result = await run(id, async () => {
      const outcome = await send();
      if (outcome.kind === 'success') await onAccepted(outcome.result);
      if (outcome.kind === 'refused' || outcome.kind === 'failure') {
        const loading = load();
        if (outcome.kind === 'failure' && isMade) {
          const cart = await loading;
          if (cart && isMade(withCart(state, cart))) return { isSaved: true };
        }
      }
      return saveResultOf(outcome);
    });
    return result ?? saveResultOf(undefined);
  }

  /**
   * Reads the cart again, and says so if the order is no longer the one that was `shown`. Resolves with
   * the state to order from only if it is.
   */
  async function review(shown: CheckoutState, reason?: string) {
    const isComparable = hasOwnCart.current;
    const cart = await load();
    if (!cart) return undefined;
    const current = withCart(shown, cart);
    const changed = isComparable ? changesBetween(shown, current) : changesSinceCart(cart);
    if (reason || changed.length > 0) setNotice({ reason, changed, about: current });
    return changed.length === 0 ? current : undefined;
  }

  /** Another device can have changed the store credit or the delivery since. */
  function changesSinceCart(cart: CartData): Part[] {
    const { total } = params.shownInCart ?? {};
    return total === undefined || total === contentsOf(cart).total ? [] : ['total'];
  }

  /** Shows why an order was not placed, and reviews the cart. */
  async function explain(shown: CheckoutState, reason: string) {
    setNotice({ reason, changed: [], about: shown });
    return review(shown, reason);
  }

  /** Shoppers change the rest of an order themselves here, but never its items. */
  function noticeText() {
    const current = notice && changesBetween(notice.about, state).length === 0 ? notice : undefined;
    const others = current?.changed.filter((part) => part !== 'items') ?? [];
    const changed: Part[] = items === agreedItems ? others : ['items', ...others];
    return joinPresent([current?.reason, changeText(changed)]);
  }

  useOnFocus(() => void review(state));

  return {
    state,
    update(changes: Partial<CheckoutState>) {
      setState((current) => ({ ...current, ...changes }));
      onChoose(choicesAmong(changes));
    },
    status,
    load,
    review,
    explain,
    notice: noticeText(),
    /** "Place Order" was pressed under the notice. */
    acceptChanges() {
      setNotice(undefined);
      setAgreedItems(items);
    },
    /** The cart had items in this visit, and has none now. */
    wasEmptied: agreedItems !== '' && items === '',
    chosenWins,
    /** Under which name what is typed for the order outlasts the page. */
    draft,
    forgetOrder,
    endTrace,
    /** Shipping method, promo code and store credit of an auction cart. */
    options,
    change,
    /** The id of the change that is under way. */
    changing,
    /** What the page shows is about to be replaced. */
    busy: status === 'loading' || changing !== undefined || options.pending,
  };
}
