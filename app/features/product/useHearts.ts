import { useState } from 'react';
import { showSnackbar } from '@/foundation/messages/messages';
import type { LoginParams } from '@/foundation/navigation/params/signIn';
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
  /** The answer that brought the products. A new one knows better than the changes heard before. */
  answer: unknown;
  /** The next answer is on its way, so it may know nothing of what changes now. */
  isReloading?: boolean;
  /** What the sign-in page is told when a guest taps a heart. */
  login?: LoginParams;
}

type SavedBySku = Record<string, boolean>;

/** An add answer names the whole wishlist, so it also tells of what was added elsewhere. */
function heardFrom(change: WishlistChange): SavedBySku {
  const named = change.isInWishlist
    ? (change.wishlist?.products ?? []).map(({ product }) => product.sku)
    : [change.listedAs ?? change.productCode];
  const skus = [change.productCode, ...named];
  return Object.fromEntries(skus.map((sku) => [sku, change.isInWishlist]));
}

/** The hearts that have changed, on any screen, since `answer` was asked for. */
function useChangesSince(answer: unknown, isReloading: boolean): SavedBySku {
  const nothing = { answer, all: {}, duringReload: {} };
  const [heard, setHeard] = useState(nothing);
  if (heard.answer !== answer) setHeard({ ...nothing, all: heard.duringReload });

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
export function useHearts({ answer, isReloading = false, login }: HeartsOptions) {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const { isLoggedIn } = useAuth();
  const wishlist = useWishlist();
  const changes = useChangesSince(answer, isReloading);

  const isSaved = ({ sku, wishlistInfo }: Wishable) =>
    isLoggedIn && (changes[sku] ?? wishlistInfo?.isInWishlist === true);

  /** Resolves true once the back end has answered. */
  async function toggle(product: Wishable, variantCode?: string) {
    const productCode = variantCode ?? product.sku;
    if (!isLoggedIn) navigate('Login', login);
    if (!isLoggedIn || wishlist.pendingCodes.includes(productCode)) return false;

    const removes = isSaved(product);
    const outcome = await (removes
      ? wishlist.remove(productCode, product.sku)
      : wishlist.add(productCode));
    if (outcome.kind !== 'success') return false;

    const { message } = outcome.result;
    if (message) showSnackbar(message, { length: 'long', maxLines: 1 });
    dispatch(
      removes ? ProductRemoveWishlistDataClearAction() : ProductAddWishlistDataClearAction(),
    );
    return true;
  }

  return { isSaved, toggle, pending: wishlist.pending };
}
