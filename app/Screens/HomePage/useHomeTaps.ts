import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { APPFirebaseEventNameKeys as Events } from '@/foundation/constants/analyticsNames';
import { recentlyOnAirFilterData } from '@/foundation/constants/recentlyOnAir';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { bannerDestination } from '@/foundation/navigation/bannerDestination';
import type { Destination } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { BannerTarget, UniqueSellingPointEntry } from '@/foundation/records/home';
import { capitalizeAndRemoveSpaces } from '@/foundation/text';

/** A category, a brand, a trend or a tab: whatever stands for a list of products. */
type Shelf = { name?: string; link?: string };

/** Tells a page where it was opened from. */
const screen = 'Home';

/**
 * What each tap in the section at `position` reports and opens. Only the page in front can
 * navigate, so a second tap opens nothing more.
 */
export function useHomeTaps(position: number) {
  const { navigate, push } = useNavigate();
  const { localize } = useLocalization();

  function reportBanner(name: string | undefined) {
    logCustomEvent(Events.bannerTracking, { action_click: 1, banner_name: name, method: position });
  }

  function reportAndOpen(event: string, ...destination: Destination) {
    logCustomEvent(event);
    navigate(...destination);
  }

  function openProduct({ sku, name }: { sku?: string; name?: string }) {
    if (sku && name) push('ProductDetail', { title: name, sku });
  }

  function openShelf({ name, link }: Shelf) {
    navigate('ProductList', { title: name, link, screen });
  }

  function openBanner(banner: Partial<BannerTarget> | undefined) {
    if (!banner?.type) return;
    reportBanner(banner.title);

    const destination = bannerDestination(banner);
    if (!destination) return;
    const [route, params] = destination;
    switch (route) {
      case 'ProductDetail':
        if (params.sku) push(route, { ...params, screen });
        return;
      case 'ZelvaAuctionProductDetail':
        return push(route, { ...params, isGoBack: true });
      case 'ProductList':
      case 'StaticWeb':
        return navigate(route, { ...params, screen });
      default:
        return navigate(...destination);
    }
  }

  function openBestSellers(tab: Shelf) {
    if (tab.name) reportBanner(tab.name);
    openShelf(tab);
  }

  function openTrend(trend: Shelf) {
    if (trend.name) {
      reportBanner(trend.name);
      logCustomEvent(`TRENDINGNOW_${capitalizeAndRemoveSpaces(trend.name)}_TAPPED`);
    }
    navigate('ProductList', { title: trend.name, link: trend.link });
  }

  return {
    openBanner,
    openProduct,
    openShelf,
    openBestSellers,
    openTrend,
    openSellingPoint: ({ title, link }: UniqueSellingPointEntry) =>
      navigate('StaticWeb', { title, link }),
    openCategories: () => navigate('Categories'),
    openWishlist: () => reportAndOpen(Events.homeWishlistSeeAllButtonTapped, 'Wishlist'),
    openCart: () => reportAndOpen(Events.homeCartViewItemsButtonTapped, 'Cart'),
    openLiveTV: () =>
      reportAndOpen(Events.liveTVButtonTapped, 'LiveTVShow', {
        filter: recentlyOnAirFilterData[0],
      }),
    openCharity: () =>
      navigate('StaticWeb', { title: localize.home.yourNourios, link: AppLinks.nourio }),
  };
}
