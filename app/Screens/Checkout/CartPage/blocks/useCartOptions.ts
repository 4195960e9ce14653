import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSheet } from '@/components/overlays/useSheet';
import type { CartType } from '@/foundation/constants/kinds';
import { useDraft } from '@/foundation/drafts';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { toCents } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { REST_MS } from '@/foundation/reactionTimes';
import type { AnyCartLine, CartData, DeliveryMode } from '@/foundation/records/cart';
import type { Amount } from '@/foundation/records/common';
import {
  CartApplyCouponAPIAction,
  CartRemoveCouponAPIAction,
  CartStoreCreditAPIAction,
  CartStoreCreditAPIActionForZA,
  CartUpdateShippingMethodAPIAction,
} from '@/state/actions/cart';
import {
  contentsOf,
  couponOf,
  deliveryChoiceOf,
  hasStavioLine,
  hasStoreCredit,
  needsPayment,
  readCreditAmount,
} from './cartFacts';
import { useCartChange } from './useCartChange';

export type ShippingMethod = ReturnType<typeof useShippingMethod>;
export type PromoCode = ReturnType<typeof usePromoCode>;
export type StoreCredit = ReturnType<typeof useStoreCredit>;

interface Context {
  cartType: CartType;
  cart: CartData | undefined;
  draft: string;
  onChanged: (success: { result: { data: CartData } }) => void;
  onInDoubt?: () => Promise<CartData | undefined>;
}

interface CartOptionsInput<Line extends AnyCartLine> {
  cartType: CartType;
  cart: CartData<Line> | undefined;
  /** Under which name what was typed outlasts the page. */
  draft: string;
  /** Receives the cart after each change. */
  onCart: (cart: CartData<Line>) => void;
  /** The cart on show may be out of date. Resolves with the current one. */
  onInDoubt?: () => Promise<CartData | undefined>;
}

/** Shipping method, promo code and store credit of either cart, for the blocks of those names. */
export function useCartOptions<Line extends AnyCartLine>({
  cartType,
  cart,
  draft,
  onCart,
  onInDoubt,
}: CartOptionsInput<Line>) {
  const context: Context = {
    cartType,
    cart,
    draft,
    onInDoubt,
    // These requests serve both carts, and respond with the one they were sent for.
    onChanged: ({ result }) => onCart(result.data as CartData<Line>),
  };
  const promoCode = usePromoCode(context);
  const shipping = useShippingMethod(context);
  const storeCredit = useStoreCredit(context);
  const pending = shipping.pending || promoCode.pending || storeCredit.pending;
  const typed = () => [promoCode, storeCredit].filter(({ isToBeApplied }) => isToBeApplied());

  /** For a press that leads to the payment. Resolves false if something could not be applied. */
  async function applyTyped() {
    let areApplied = true;
    for (const { submit } of typed()) areApplied = (await submit({ leadsOn: true })) && areApplied;
    return areApplied;
  }

  return {
    shipping,
    promoCode,
    storeCredit,
    pending,
    hasTyped: () => typed().length > 0,
    applyTyped,
  };
}

function useShippingMethod({ cart, onChanged, onInDoubt }: Context) {
  const choice = deliveryChoiceOf(cart);
  const [deliveryMode] = useLastKnown(choice?.mode);
  const [deliveryModes] = useLastKnown(choice?.modes);
  const update = useCartChange(CartUpdateShippingMethodAPIAction, {
    onChanged,
    onInDoubt,
    isMade: (current, { id }) => deliveryChoiceOf(current)?.mode.id === id,
    confirm: 'long',
  });

  return {
    deliveryMode,
    deliveryModes,
    onPressDeliveryModes: ({ id }: DeliveryMode) => void update.send({ id }),
    pending: update.pending,
    pendingId: update.pendingFor.at(-1)?.id,
  };
}

const NOT_APPLIED = "We couldn't apply this. Please try again, or go on without it.";

interface Refusal {
  /** What was in the cart. With other items, it may meet the terms. */
  items: string;
  error?: string;
  since?: number;
  hasFailed?: boolean;
}

/** Why the cart did not take what was typed. Whoever has had time to read it may go on without. */
function useRefusal(cart: CartData | undefined) {
  const { items } = contentsOf(cart);
  const [refusal, setRefusal] = useState<Refusal>({ items });
  if (refusal.items !== items) setRefusal({ items });

  function show(error: string) {
    const since = performance.now();
    setRefusal((earlier) => ({ since, ...earlier, error }));
  }

  return {
    error: refusal.error,
    show,
    /** A lost connection refuses nothing, so the next press tries again. It may go on if that fails, too. */
    showFailure() {
      if (refusal.hasFailed) show(NOT_APPLIED);
      else setRefusal((earlier) => ({ ...earlier, error: NOT_APPLIED, hasFailed: true }));
    },
    /** For another try with the same text. */
    hide: () => setRefusal((earlier) => ({ ...earlier, error: undefined })),
    forget: () => setRefusal({ items }),
    wasRead: () => performance.now() - (refusal.since ?? Infinity) >= REST_MS,
  };
}

function usePromoCode({ cartType, cart, draft, onChanged, onInDoubt }: Context) {
  const { isInFront } = useNavigate();
  const [typed, setTyped] = useDraft<string | undefined>(draft, 'promoCode', undefined);
  const appliedSheet = useSheet<CartData['couponMessage']>();
  const isLeadingOn = useRef(false);
  const refusal = useRefusal(cart);
  const clearTyped = () => setTyped(undefined);
  const coupon = couponOf(cart);
  const code = coupon.id ? coupon.code : (typed ?? coupon.code);

  const apply = useCartChange(CartApplyCouponAPIAction, {
    onChanged: (success) => {
      const { data } = success.result;
      onChanged(success);
      if (couponOf(data).code) clearTyped();
      if (data.couponMessage && isInFront() && !isLeadingOn.current)
        appliedSheet.open(data.couponMessage);
    },
    onRefused: refusal.show,
    onFailure: refusal.showFailure,
    onInDoubt,
    isMade: (current) => couponOf(current).id !== undefined,
  });
  const remove = useCartChange(CartRemoveCouponAPIAction, {
    onChanged: (success) => {
      onChanged(success);
      clearTyped();
    },
    onRefused: refusal.show,
    onInDoubt,
    isMade: (current) => couponOf(current).id === undefined,
    confirm: 'long',
  });

  /**
   * Resolves with whether the cart now has the code, or no longer has it. A press that leads on shows
   * what comes of it there.
   */
  function submit({ leadsOn = false } = {}) {
    isLeadingOn.current = leadsOn;
    Keyboard.dismiss();
    refusal.hide();
    const target = {
      cartCode: cart?.cartCode || undefined,
      ...(cartType === 'auction' && { cartType: 'zelvaauction' as const }),
    };
    return coupon.id
      ? remove.send({ ...target, couponLineItemID: coupon.id })
      : apply.send({ ...target, coupon: (code ?? '').trim().toLowerCase() });
  }

  return {
    code,
    isApplied: coupon.id !== undefined,
    isToBeApplied: () => !coupon.id && !refusal.wasRead() && Boolean(typed?.trim()),
    error: refusal.error,
    setTyped(text: string) {
      refusal.forget();
      setTyped(text);
    },
    submit,
    pending: apply.pending || remove.pending,
    appliedSheet,
  };
}

function useStoreCredit({ cartType, cart, draft, ...context }: Context) {
  const texts = useLocalization().localize.fPCCart;
  const [typed, setTyped] = useDraft(draft, 'storeCredit', '');
  const refusal = useRefusal(cart);
  const handlers = {
    ...context,
    onRefused: refusal.show,
    onFailure: refusal.showFailure,
    isMade(current: CartData, sent: { amount: Amount }) {
      const [used, wanted] = [toCents(current.storeCreditUsed), toCents(sent.amount)];
      return used === wanted || (used < wanted && !needsPayment(current));
    },
  };
  const forFixedPrice = useCartChange(CartStoreCreditAPIAction, { ...handlers, confirm: 'long' });
  const forAuctions = useCartChange(CartStoreCreditAPIActionForZA, {
    ...handlers,
    confirm: 'short',
  });

  /** Resolves with whether the cart now has the credit. */
  async function submit() {
    Keyboard.dismiss();
    const amount = readCreditAmount(typed);
    const unreadable = typed.trim()
      ? 'Enter an amount such as 12.50'
      : texts.validation.emptyAmount;
    const isTooMuch = cartType === 'auction' && toCents(amount) > toCents(cart?.storeCredit);
    if (amount === undefined || isTooMuch) {
      refusal.show(isTooMuch ? 'please check your store credit balance' : unreadable);
      return false;
    }
    refusal.hide();
    const isApplied = await (cartType === 'auction'
      ? forAuctions.send({ cartType: 'zelvaauction', amount })
      : forFixedPrice.send({ amount }));
    // It may have been corrected meanwhile.
    if (isApplied) setTyped((current) => (current === typed ? '' : current));
    return isApplied;
  }

  return {
    cart,
    typed,
    setTyped(text: string) {
      refusal.forget();
      setTyped(text);
    },
    /** The field is hidden beside instalments. */
    isToBeApplied: () =>
      !refusal.wasRead() && typed.trim() !== '' && hasStoreCredit(cart) && !hasStavioLine(cart),
    error: refusal.error,
    clearError: refusal.forget,
    submit,
    pending: forFixedPrice.pending || forAuctions.pending,
  };
}
