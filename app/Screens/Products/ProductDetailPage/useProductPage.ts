import { useRef } from 'react';
import { useCampaigns } from '@/components/personalisation/useCampaigns';
import { useBackInStock } from '@/features/backInStock/useBackInStock';
import { useFastBuy } from '@/features/fastBuy/useFastBuy';
import { useAddToCart } from '@/features/product/useAddToCart';
import { useHearts } from '@/features/product/useHearts';
import { useProductFeedback } from '@/features/reviews/useProductFeedback';
import { viewItem } from '@/foundation/analytics/insiderEvents';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { uxCamViewItem } from '@/foundation/analytics/uxCamEvents';
import { AppConfiguration } from '@/foundation/configuration';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ProductDetailParams } from '@/foundation/navigation/params/catalogue';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { CartAddItem } from '@/foundation/records/cart';
import { useAuth } from '@/state/signInFlag';
import { isChanging, isShown, productIdOf, type ShownProduct } from './model/currentProduct';
import {
  addToCartEvent,
  canBuy,
  needsSize,
  needsVariant,
  purchaseOf,
  type Purchase,
} from './model/purchase';
import { useCurrentProduct } from './useCurrentProduct';
import type { Scrolling } from './useScrolling';

const OTHER_ITEMS =
  'This button buys what is chosen at the top. Your picks under BUY MORE SAVE MORE have their own "Add To Cart". Press again to go on.';

export type ProductPage = ReturnType<typeof useProductPage>;

export interface SectionProps {
  page: ProductPage;
  shown: ShownProduct;
}

/** What the page does. The route's `sku` stays when a member of the set is opened. */
export function useProductPage(params: ProductDetailParams, scroll: Scrolling) {
  const { sku } = params;
  const { navigate } = useNavigate();
  const { isLoggedIn } = useAuth();
  const endTrace = useScreenTrace('ProductDetailPage');
  const campaigns = useCampaigns();

  const { current, controls } = useCurrentProduct(params, {
    onRecord: () => {
      const page = { type: 'PRODUCT', data: [sku] };
      void campaigns.reportPageView(page);
      void campaigns.ask({ ...page, selectors: [AppConfiguration.dyPDPRecommendedForYouSelector] });
      endTrace();
    },
  });
  const shown = isShown(current) ? current : undefined;
  const cart = useAddToCart();
  const fastBuy = useFastBuy({
    confirmation: { fromScreen: 'PDP', isLiveTVEntry: false },
    onOutdated: controls.reload,
  });
  const backInStock = useBackInStock({ onPromised: controls.markNotified });
  const hearts = useHearts({ response: current.record });
  const feedback = useProductFeedback({ sku: current.choice.sku, product: current.record });
  const wishable = { sku: current.choice.sku, wishlistInfo: current.record?.wishlistInfo };

  /** Units of a tier have been picked, and are not in the cart yet. */
  const hasUnits = useRef(false);

  useOnFocus(() => {
    scroll.toTop();
    if (!sku) return;
    viewItem(sku, null);
    uxCamViewItem(sku);
  });

  /** What a buy button buys at this moment. If a pick is missing: nothing, and the shopper is told. */
  function confirmPurchase(): Purchase | undefined {
    if (!shown || !canBuy(shown)) return undefined;
    if (needsVariant(shown)) {
      showSnackbar('Please select the variant.', { length: 'long', maxLines: 1 });
      return undefined;
    }
    if (needsSize(shown)) {
      controls.setLacksSize(true);
      scroll.toSizes();
      return undefined;
    }
    return purchaseOf(shown);
  }

  /** The same for the buttons that are always in view. Nobody expects them to leave out other picks. */
  function confirmWithoutUnits() {
    const purchase = confirmPurchase();
    if (!purchase || !hasUnits.current) return purchase;
    hasUnits.current = false;
    showSnackbar(OTHER_ITEMS, { length: 'long', maxLines: 5 });
    return undefined;
  }

  /** For the product itself, its set and its tiers. Resolves true if the lines are in the cart. */
  async function addToCart(lines: CartAddItem[]) {
    if (!shown || isChanging(shown)) return false;
    const added = await cart.add(lines, addToCartEvent(shown, lines));
    if (added?.message) showSnackbar(added.message, { length: 'long', maxLines: 1 });
    // It may have sold out.
    if (!added) controls.reload();
    return added !== undefined;
  }

  function notifyMe(productId: string) {
    controls.setLacksSize(false);
    if (isLoggedIn) backInStock.notifyMe(productId);
    else navigate('Login');
  }

  async function toggleHeart() {
    if (shown && (await hearts.toggle(wishable, productIdOf(shown)))) controls.refresh();
  }

  function openSetMember(memberSku: string) {
    controls.open(memberSku);
    scroll.toTop();
  }

  return {
    sku,
    shown,
    problem: sku ? current.problem : 'missing',
    controls,
    confirmPurchase,
    confirmWithoutUnits,
    noteUnits: (areWaiting: boolean) => void (hasUnits.current = areWaiting),
    addToCart,
    fastBuy,
    notifyMe,
    backInStock,
    isSaved: hearts.isSaved(wishable),
    toggleHeart,
    openSetMember,
    reveal: scroll.reveal,
    feedback,
    recommendations: campaigns.recommendations(AppConfiguration.dyPDPRecommendedForYou),
    isBusy: cart.pending,
  };
}
