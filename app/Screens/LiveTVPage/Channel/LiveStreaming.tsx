/*
 * Shows the streaming page in a web view below the shop's header and decides what that view may
 * load. The view is mounted only while the route has a link, the screen is in front and the app is
 * not in the background. Requests it may not load are refused, and those that name a product open
 * it in the app.
 */
import { Screen } from '@/components/basics/Screen';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { WebPage } from '@/components/content/WebPage';
import { MenuHeader } from '@/components/headers/MenuHeader';
import { MenuSearchBarWidget } from '@/components/headers/MenuSearchBarWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { WEB_SHOP_FRAME } from '@/foundation/constants/webShopFrame';
import { useAppState } from '@/foundation/hooks/useAppState';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { hidingScript } from '@/platform/webView/hidingScript';
import type { LoadRequest } from '@/platform/webView/webViewProps';
import { belongsToStreamingPage, skuInLink, STREAMING_PAGE } from './streamingPage';

const SCRIPT = hidingScript(WEB_SHOP_FRAME);

/** The web shop's streaming page. It is never left: its products open in the app. */
export function LiveStreaming({ params }: ScreenProps<'Stream'>) {
  const { push } = useNavigate();
  const isInFront = useIsInFront();
  // Only "background" counts. While the app is merely "inactive" the page stays mounted and keeps
  // its place.
  const isInBackground = useAppState() === 'background';

  function shouldLoad(request: LoadRequest) {
    // The page's own requests are let through before any sku is looked for, so just a refused
    // request can open a product. Either way the refused address is not loaded.
    if (belongsToStreamingPage(request)) return true;
    const sku = skuInLink(request.url);
    if (sku) push('ProductDetail', { title: '', sku });
    return false;
  }

  const header = (
    <>
      <PromotionalBarWidget />
      <MenuHeader wishlist cart />
      <MenuSearchBarWidget />
    </>
  );

  return (
    <Screen aboveTabs header={header}>
      {/* Covered or in the background, the page would keep playing sound. */}
      {params.link && isInFront && !isInBackground ? (
        <WebPage
          url={STREAMING_PAGE}
          title="Live streaming"
          script={SCRIPT}
          playsMedia
          shouldLoad={shouldLoad}
        />
      ) : null}
    </Screen>
  );
}
