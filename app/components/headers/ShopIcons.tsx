import { useState } from 'react';
import { IconButton } from '@/components/basics/IconButton';
import type { WishlistParams } from '@/foundation/navigation/params/cart';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useAuth } from '@/state/signInFlag';
import { CountedIcon } from './CountedIcon';
import { useHeaderCounts } from './useHeaderCounts';

/** Each icon leads to its page by itself, and then calls the screen's callback. */
export interface ShopIconsProps {
  search?: boolean;
  wishlist?: boolean;
  cart?: boolean;
  onPressSearch?: () => void;
  onPressWishlist?: () => void;
  onPressCart?: () => void;
  /** With `cartCount`, what the badge shows until the shop has told. Read once. */
  wishlistCount?: number;
  cartCount?: number;
  /** False where the header must not ask for fresh counts when its screen comes to the front. */
  isHomeApi?: boolean;
}

interface Props extends ShopIconsProps {
  /** How the search, the wishlist and the sign-in page are opened. The cart is never stacked. */
  opensBy: 'navigate' | 'push';
  wishlistParams?: WishlistParams;
}

/** The right side of a header: search, wishlist and cart, with live badges. */
export function ShopIcons({
  search,
  wishlist,
  cart,
  onPressSearch,
  onPressWishlist,
  onPressCart,
  wishlistCount = 0,
  cartCount = 0,
  isHomeApi = true,
  opensBy,
  wishlistParams,
}: Props) {
  const { navigate, push } = useNavigate();
  const open = opensBy === 'push' ? push : navigate;
  const { isLoggedIn } = useAuth();
  const counts = useHeaderCounts({ refreshOnFocus: isHomeApi });
  const [first] = useState({ wishlist: wishlistCount, cart: cartCount });

  function openSearch() {
    open('Search');
    onPressSearch?.();
  }

  function openWishlist() {
    if (isLoggedIn) open('Wishlist', wishlistParams);
    else open('Login', { clickIcon: 'fromWishlist' });
    onPressWishlist?.();
  }

  function openCart() {
    navigate('Cart');
    onPressCart?.();
  }

  return (
    <>
      {search && <IconButton icon="search" label="Search" onPress={openSearch} />}
      {wishlist && (
        <CountedIcon
          icon="heart"
          label="Wishlist"
          count={counts.wishlist ?? first.wishlist}
          onPress={openWishlist}
        />
      )}
      {cart && (
        <CountedIcon icon="bag" label="Cart" count={counts.cart ?? first.cart} onPress={openCart} />
      )}
    </>
  );
}
