import { useRef, useState } from 'react';
import { showFailure } from '@/foundation/messages/failures';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { WishlistInfo } from '@/foundation/records/catalogue';
import {
  ProductAddWishlistDataClearAction,
  ProductMoveToCartAction,
  ProductRemoveWishlistDataClearAction,
} from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useOnAnySuccess, useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { useWishlist, useWishlistChanges, type WishlistChange } from '@/state/useWishlist';

export interface Wishable {
  sku: string;
  wishlistInfo?: Pick<WishlistInfo, 'isInWishlist'> | null;
}

interface HeartsOptions {
  /** The response that brought the products. A new one overrides earlier changes. */
  response: unknown;
  /** The next response is on its way, so it may know nothing of what changes now. */
  isReloading?: boolean;
}

type SavedBySku = Record<string, boolean>;

/** The state of a heart that is still being saved. */
interface Wish {
  isSaved: boolean;
}

/** An add response names the whole wishlist, so it also tells of what was added elsewhere. */
function heardFrom(change: WishlistChange): SavedBySku {
  const named = change.isInWishlist
    ? (change.wishlist?.products ?? []).map(({ product }) => product.sku)
    : [change.listedAs ?? change.productCode];
  const skus = [change.productCode, ...named];
  return Object.fromEntries(skus.map((sku) => [sku, change.isInWishlist]));
}

/** The hearts that have changed, on any screen, since `response` was asked for. */
function useChangesSince(response: unknown, isReloading: boolean): SavedBySku {
  const nothing = { response, all: {}, duringReload: {} };
  const [heard, setHeard] = useState(nothing);
  if (heard.response !== response) setHeard({ ...nothing, all: heard.duringReload });

  function hear(change: WishlistChange) {
    const saved = heardFrom(change);
    setHeard((before) => ({
      ...before,
      all: { ...before.all, ...saved },
      duringReload: isReloading ? { ...before.duringReload, ...saved } : {},
    }));
  }

  useWishlistChanges(hear);
  useOnAnySuccess(ProductMoveToCartAction, ({ productCode }) => {
    if (productCode) hear({ productCode, isInWishlist: false });
  });
  useOnSignOut(() => setHeard(nothing));
  return heard.all;
}

/** Makes the hearts of any products work, and keeps them in step with all other screens. */
export function useHearts({ response, isReloading = false }: HeartsOptions) {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const { isLoggedIn } = useAuth();
  const wishlist = useWishlist({ showsFailure: true });
  const changes = useChangesSince(response, isReloading);
  const [wishes, setWishes] = useState<Record<string, Wish | undefined>>({});
  const latestWishes = useRef(wishes);

  function keepWish(sku: string, wish: Wish | undefined) {
    latestWishes.current = { ...latestWishes.current, [sku]: wish };
    setWishes(latestWishes.current);
  }

  const isSaved = ({ sku, wishlistInfo }: Wishable) =>
    isLoggedIn && (wishes[sku]?.isSaved ?? changes[sku] ?? wishlistInfo?.isInWishlist === true);

  /**
   * The heart changes at once, and back again if the back end fails or refuses. A further tap waits
   * in the wishlist's queue. Resolves true if the last one has changed the wishlist, or may have.
   */
  async function toggle(product: Wishable, variantCode?: string) {
    const { sku } = product;
    const productCode = variantCode ?? sku;
    if (!isLoggedIn) {
      navigate('Login');
      return false;
    }

    const wish = { isSaved: !isSaved(product) };
    keepWish(sku, wish);
    const outcome = await wishlist[wish.isSaved ? 'add' : 'remove'](productCode, sku);
    // A later tap has replaced this one, and reports the outcome.
    if (latestWishes.current[sku] !== wish) return false;
    keepWish(sku, undefined);
    if (outcome.kind === 'dropped') return false;
    if (outcome.kind !== 'success') {
      showFailure(outcome.message);
      return outcome.kind === 'failure';
    }

    const { message } = outcome.result;
    if (message) showSnackbar(message, { length: 'long', maxLines: 1 });
    dispatch(
      wish.isSaved ? ProductAddWishlistDataClearAction() : ProductRemoveWishlistDataClearAction(),
    );
    return true;
  }

  return { isSaved, toggle };
}
