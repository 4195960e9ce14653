import { useState } from 'react';
import { showSnackbar } from '@/foundation/messages/messages';
import type { LoginParams } from '@/foundation/navigation/params';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { WishlistInfo } from '@/foundation/records/catalogue';
import {
  ProductAddWishlistDataClearAction,
  ProductRemoveWishlistDataClearAction,
} from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { useAuth } from '@/state/signInFlag';
import { useWishlist, useWishlistChanges, type WishlistChange } from '@/state/useWishlist';

export interface Wishable {
  sku: string;
  wishlistInfo?: Pick<WishlistInfo, 'isInWishlist'> | null;
}

interface HeartsOptions {
  /** The answer that brought the products. A new one knows better than the changes heard before. */
  answer: unknown;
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

/** Makes the hearts of any products work, and keeps them in step with all other screens. */
export function useHearts({ answer, login }: HeartsOptions) {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const { isLoggedIn } = useAuth();
  const wishlist = useWishlist();
  const [heard, setHeard] = useState<{ since?: unknown; saved?: SavedBySku }>({});

  useWishlistChanges((change) =>
    setHeard(({ since, saved }) => ({
      since: answer,
      saved: { ...(since === answer && saved), ...heardFrom(change) },
    })),
  );
  useOnSignOut(() => setHeard({}));

  const changes = heard.since === answer ? heard.saved : undefined;
  const isSaved = ({ sku, wishlistInfo }: Wishable) =>
    isLoggedIn && (changes?.[sku] ?? wishlistInfo?.isInWishlist === true);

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
