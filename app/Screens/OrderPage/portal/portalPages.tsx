/* Pages of the parcel tracking and returns portal. */
import { useRef } from 'react';
import { Screen } from '@/components/basics/Screen';
import { WebPage, type WebPageProps } from '@/components/content/WebPage';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { AppLinks } from '@/foundation/constants/retailer';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { capitalizeFirstLetter } from '@/foundation/text';
import { hidingScript } from '@/platform/webView/hidingScript';
import type { WebViewHandle } from '@/platform/webView/webViewProps';

/**
 * Both scripts are built once, when the module loads, and not on each render.
 */
const RETURNS_SCRIPT = hidingScript({ hideFirst: ['.hamburger-menu'] });
const TRACKING_SCRIPT = hidingScript({ hideAll: ['.narvar'] });

/**
 * The frame that both pages share. The title goes to the header as well as to the web page, and a
 * `ref` travels along in `props`, which is how the tracking page reaches its web view.
 */
function PortalPage(props: WebPageProps) {
  const { goBack } = useNavigate();
  return (
    <Screen header={<ProductHeaderWidget title={props.title} onPressBack={goBack} />}>
      <WebPage {...props} />
    </Screen>
  );
}

export function ReturnOrderNarvarWebPage() {
  return <PortalPage title="Return Order" url={AppLinks.returnsPortal} script={RETURNS_SCRIPT} />;
}

export function TrackOrderNarvarWebPage() {
  const { push, navigate, isInFront } = useNavigate();
  const view = useRef<WebViewHandle>(null);

  /** The portal links to the web shop's products and categories; the app shows those itself. */
  function handleWebViewNavigationStateChange(url: string) {
    // Digits must follow '/p/': '/p/1234567.html' gives '1234567'.
    const sku = /\/p\/(\d+)/.exec(url)?.[1];
    // Stops at the next slash or question mark: '/c/rings?x=1' gives 'rings'.
    const link = /\/c\/([^/?]+)/.exec(url)?.[1];
    // One URL can be reported several times, and must step back only once.
    if (!(sku || link) || !isInFront()) return;
    // Puts the web view back on the portal before the app's own screen covers it, so a shopper who
    // returns finds the tracking page there.
    view.current?.goBack();
    // The product wins when an address holds both.
    if (sku) push('ProductDetail', { title: '', sku });
    else if (link) navigate('ProductList', { title: capitalizeFirstLetter(link), link });
  }

  return (
    <PortalPage
      ref={view}
      title="Track Order"
      url={AppLinks.trackingPortal}
      script={TRACKING_SCRIPT}
      onAddressChange={handleWebViewNavigationStateChange}
    />
  );
}
