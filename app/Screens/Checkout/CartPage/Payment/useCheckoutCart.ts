import { useRef, useState } from 'react';
import type { PaymentOrderParams } from '@/foundation/navigation/params/checkout';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { CartData } from '@/foundation/records/cart';
import { auctionCartSelection } from '@/foundation/storage/selections';
import { CartAPIAction, GetAuctionCartlist } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { whenSettled } from '@/state/whenSettled';
import { CART_CHANGES } from '../blocks/cartChanges';
import { auctionQuery, fixedPriceQuery, skusToPay } from './cartQuery';

interface Options {
  params: PaymentOrderParams;
  isLogin: boolean;
  onCart: (cart: CartData) => void;
}

/**
 * The visit's cart. An order names no lines: it pays for whatever the back end holds, so only a
 * cart with the status "current" may be ordered.
 */
export function useCheckoutCart({ params, isLogin, onCart }: Options) {
  const dispatch = useAppDispatch();
  const { isInFront } = useNavigate();
  const fixedPriceCart = useRequest(CartAPIAction);
  const auctionCart = useRequest(GetAuctionCartlist);
  const [status, setStatus] = useState<'loading' | 'current' | 'failed'>('loading');
  // Read once: the cart page stores another selection whenever it loads.
  const [tickedInCart] = useState(() => auctionCartSelection.get());
  const [chosenWins, setChosenWins] = useState<string[]>([]);
  const newestLoad = useRef(0);

  /** Resolves with nothing when the parameters name no cart. */
  async function request() {
    if (params.cartType === 'fpc')
      return fixedPriceCart.send({ cartType: fixedPriceQuery(params) });
    if (params.cartType !== 'auction' || !isLogin) return undefined;
    const skus = skusToPay(params, await tickedInCart);
    setChosenWins(skus);
    const query = auctionQuery(skus);
    return query ? auctionCart.send({ cartPayload: { cartType: query } }) : undefined;
  }

  /** Resolves with the cart, unless that could not be read or a newer load has begun. */
  async function load(): Promise<CartData | undefined> {
    const own = ++newestLoad.current;
    setStatus('loading');
    await dispatch(whenSettled(CART_CHANGES));
    // Loading an auction cart selects its lines, which a page that was left must not do.
    if (!isInFront() || own !== newestLoad.current) return undefined;
    const outcome = await request();
    if (own !== newestLoad.current) return undefined;

    const cart = outcome?.kind === 'success' ? outcome.result.data : undefined;
    if (cart) onCart(cart);
    setStatus(cart || !outcome ? 'current' : 'failed');
    return cart;
  }

  return { status, load, chosenWins };
}
