/* The rows whose content comes from the shopper's account, phone or campaigns. */
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { BackInStockNotice } from '@/features/backInStock/BackInStockNotice';
import { useBackInStock } from '@/features/backInStock/useBackInStock';
import { RecentlyViewedWidget } from '@/features/carousels/RecentlyViewedWidget';
import { RecommendationWidget } from '@/features/carousels/RecommendationWidget';
import { AppConfiguration } from '@/foundation/configuration';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { RecommendationSlot } from '@/foundation/records/personalisation';
import { useAuth } from '@/state/signInFlag';
import { useHomeTaps } from '../useHomeTaps';
import { useMoveFromPreview } from '../useMoveFromPreview';
import { CartItemsWidget, WishlistWidget } from '../widgets/previewWidgets';
import { NourioBannerWidget } from '../widgets/storyWidgets';
import type { RowProps } from './rowProps';

export function Cart({ section, content }: RowProps<'cart'>) {
  const { openProduct, openCart } = useHomeTaps(section.position);
  const cart = content.resources?.cart;
  if (!cart?.products?.length) return null;
  return (
    <CartItemsWidget
      title={section.title}
      cart={cart}
      onPressCartItemsProduct={openProduct}
      onPressCartViewCart={openCart}
    />
  );
}

export function Wishlist({ section, content: { resources, loadLayout } }: RowProps<'wishlist'>) {
  const { openProduct, openWishlist } = useHomeTaps(section.position);
  const { isLoggedIn } = useAuth();
  const { moveToCart, pending } = useMoveFromPreview({ onMoved: () => void loadLayout() });
  const backInStock = useBackInStock();
  const wishlist = resources?.wishlist;

  return (
    <>
      {isLoggedIn && wishlist?.products?.length ? (
        <WishlistWidget
          title={section.title}
          wishlist={wishlist}
          onPressWishlistProduct={openProduct}
          onPressWishlistProductMoveCart={moveToCart}
          onPressNotifyMeProductWishlist={({ sku }) => backInStock.notifyMe(String(sku))}
          onPressWishlistProductAllWishlist={openWishlist}
        />
      ) : null}
      <PrimaryLoader visible={pending} />
      <BackInStockNotice {...backInStock} />
    </>
  );
}

export function Recommendations({ content: { campaigns } }: RowProps<'recommendation'>) {
  const { push } = useNavigate();
  const { title, slots, choose } = campaigns.recommendations(
    AppConfiguration.dyHomeRecommendedForYou,
  );
  if (slots.length === 0) return null;

  function open(slot: RecommendationSlot) {
    const product = choose(slot);
    if (product) push('ProductDetail', product);
  }

  return (
    <RecommendationWidget
      recommendationTitle={title}
      recommendationProducts={slots}
      onPressRecommendationProduct={open}
    />
  );
}

export function RecentlyViewed({ section, content }: RowProps<'recentlyViewed'>) {
  const { openProduct } = useHomeTaps(section.position);
  if (content.recentlyViewed.length === 0) return null;
  return (
    <RecentlyViewedWidget
      recentlyViewedTitle={section.title}
      recentlyViewedProducts={content.recentlyViewed}
      onPressRecentlyViewedProduct={openProduct}
    />
  );
}

export function Charity({ section, content }: RowProps<'nourios'>) {
  const { openCharity } = useHomeTaps(section.position);
  const { meals, mealsBanner } = content.campaigns.texts;
  if (!meals || !mealsBanner) return null;
  return (
    <NourioBannerWidget
      title={meals}
      banner={mealsBanner}
      ratio={section.aspectRatio}
      onPressKnowMoreAction={openCharity}
    />
  );
}
