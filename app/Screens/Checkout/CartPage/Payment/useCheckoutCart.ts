import { useRef, useState } from 'react';
import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { CartData } from '@/foundation/records/cart';
import { auctionCartSelection } from '@/foundation/storage/selections';
import { CartAPIAction, GetAuctionCartlist } from '@/state/actions/cart';
import type { Family } from '@/state/actionTypes';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { whenSettled } from '@/state/whenSettled';
import { auctionQuery, fixedPriceQuery } from './cartQuery';

/** These go on when their page is left, and change what an order pays for or where it goes. */
const CART_CHANGES: Family[] = [
  'API_PRODUCT_ADDTOCART',
  'API_LIVETV_ADDTOCART',
  'API_PRODUCT_MOVETOCART',
  'API_MOVE_CART_FROM_SAVE_FOR_LATER',
  'API_CART_UPDATE',
  'API_CART_REMOVE_PRODUCT',
  'API_CART_UPDATE_SHIPPING_METHOD',
  'API_CART_APPLY_COUPON',
  'API_CART_REMOVE_COUPON',
  'API_CART_STORE_CREDIT',
  'API_CART_STORE_CREDIT_FOR_ZA',
  'SAVE_GIFT_MESSAGE',
  'ADD_NEW_ADDRESS',
  'EDIT_ADDRESS',
  'API_SET_DEFAULT_ADDRESS',
  'ADD_PAYMENT_CARD',
  'API_SET_DEFAULT_PAYMENTMETHOD',
  'API_CART_PLACE_ORDER',
  'API_AUCTION_CART_PLACE_ORDER',
];

interface Options {
  params: PaymentOrderParams;
  isLogin: boolean;
  onCart: (cart: CartData) => void;
}

/**
 * Loads the visit's cart at every focus. An order names no lines: it pays for whatever the back
 * end holds, so only a cart with the status "current" may be ordered.
 */
export function useCheckoutCart({ params, isLogin, onCart }: Options) {
  const dispatch = useAppDispatch();
  const fixedPriceCart = useRequest(CartAPIAction);
  const auctionCart = useRequest(GetAuctionCartlist);
  const [status, setStatus] = useState<'loading' | 'current' | 'failed'>('loading');
  // Read once: the cart page stores another selection whenever it loads.
  const [tickedInCart] = useState(() => auctionCartSelection.get());
  const newestLoad = useRef(0);
  const isFocused = useRef(false);

  /** Resolves with nothing when the parameters name no cart. */
  async function request() {
    if (params.cartType === 'fpc')
      return fixedPriceCart.send({ cartType: fixedPriceQuery(params) });
    if (params.cartType !== 'auction' || !isLogin) return undefined;
    const query = auctionQuery(params, await tickedInCart);
    return query ? auctionCart.send({ cartPayload: { cartType: query } }) : undefined;
  }

  /** Disables "Place Order" until the next load. */
  function markOutdated() {
    newestLoad.current += 1;
    setStatus('loading');
  }

  async function load() {
    markOutdated();
    const own = newestLoad.current;
    // Sent beside a change, the load could miss it, and the order would cost more than it shows.
    await dispatch(whenSettled(CART_CHANGES));
    // Loading an auction cart selects its lines, which a page that was left must not do.
    if (!isFocused.current || own !== newestLoad.current) return;
    const outcome = await request();
    if (own !== newestLoad.current) return;
    if (!outcome) return setStatus('current');

    const response = outcome.kind === 'success' ? outcome.result : undefined;
    if (!response?.data) return setStatus('failed');
    onCart(response.data);
    setStatus('current');
  }

  useOnFocus(() => {
    isFocused.current = true;
    void load();
    return () => {
      isFocused.current = false;
    };
  });

  return { status, load, markOutdated };
}
