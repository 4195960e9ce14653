import { useState } from 'react';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { trackISAction } from '@/foundation/analytics/insiderEvents';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { AppConfiguration } from '@/foundation/configuration';
import { APPISValues } from '@/foundation/constants/analyticsNames';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { showFailure } from '@/foundation/messages/failures';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { HomeSection, HomeSectionType } from '@/foundation/records/home';
import type { ProductDetailRecord } from '@/foundation/records/product';
import { getRecentlyViewedItems } from '@/foundation/storage/recentlyViewed';
import { HomeAPIAction, HomeResourcesAPIAction } from '@/state/actions/home';
import { ProductCategoryAPIAction } from '@/state/actions/product';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { useRequest } from '@/state/useRequest';
import { useWishlistChanges } from '@/state/useWishlist';
import { keepingUnchanged } from './feed/layoutRules';
import { prefetchedLayout } from './prefetchFeed';

const HOME_PAGE = { type: 'HOMEPAGE', data: [] as string[] };
const WEB_HOME = `${AppConfiguration.deepLinkBseUrl}/`;

const HOME_SELECTORS = [
  AppConfiguration.dyHomeRecommendedForYouSelector,
  AppConfiguration.dyOthersSelector,
  AppConfiguration.dyHomePromotionalBarSelector,
];

/** What some sections show although the layout does not carry it. */
export type FeedContent = ReturnType<typeof useHomeFeed>['content'];

/** Loads the feed at every visit, behind what is already on show. */
export function useHomeFeed() {
  const dispatch = useAppDispatch();
  const { isInFront } = useNavigate();
  const endTrace = useScreenTrace('HomePage');
  const campaigns = useCampaigns();
  const { categories, loadCategories } = useCategories();
  const resources = useResources();
  const [recentlyViewed, setRecentlyViewed] = useState<ProductDetailRecord[]>([]);
  const [layout, setLayout] = useState(prefetchedLayout);

  const home = useRequest(HomeAPIAction, {
    onSuccess: ({ result: { data } }) => {
      if (!Array.isArray(data)) return;
      setLayout((held) => keepingUnchanged(held, data));
      endTrace();
      if (isInFront()) loadContentOf(data);
    },
    // The layout on show may have come while the page was covered, and never been filled.
    onFailure: ({ message }) => {
      if (!layout || !isInFront()) return;
      showFailure(message);
      loadContentOf(layout);
    },
  });
  const { send: loadLayout } = home;
  const hasFailed = !layout && !home.pending && Boolean(home.failure ?? home.result);

  function loadContentOf(sections: HomeSection[]) {
    const holds = (type: HomeSectionType) => sections.some((section) => section.type === type);
    if (holds('recommendation')) void campaigns.ask({ ...HOME_PAGE, selectors: HOME_SELECTORS });
    else campaigns.reset();
    if (holds('categories')) void loadCategories();
    if (holds('recentlyViewed')) void getRecentlyViewedItems().then(setRecentlyViewed);
  }

  function reload() {
    void loadLayout();
    void dispatch(HomeResourcesAPIAction());
  }

  useOnFocus(() => {
    trackISAction(APPISValues.viewedHomePage);
    void campaigns.reportPageView({ ...HOME_PAGE, url: WEB_HOME });
    reload();
  });
  useWishlistChanges(() => void loadLayout());
  useOnSignOut(() => isInFront() && reload());
  useOnWake(reload);

  return {
    layout,
    hasFailed,
    reload,
    content: { campaigns, categories, resources, recentlyViewed, loadLayout },
  };
}

/** Undefined while they are awaited. A response to another page counts too. */
function useCategories() {
  const { send, failure, result } = useRequest(ProductCategoryAPIAction);
  const [categories] = useLastKnown(
    useAppSelector((state) => state.ProductReducer.categoriesData?.data?.categories),
  );
  const hasEnded = Boolean(failure ?? result);
  return { categories: categories ?? (hasEnded ? [] : undefined), loadCategories: send };
}

/** The cart and the wishlist as they were last told, until a sign-out. */
function useResources() {
  const [resources, forget] = useLastKnown(
    useAppSelector((state) => state.HomeReducer.resourcesData?.data),
  );
  useOnSignOut(forget);
  return resources;
}
