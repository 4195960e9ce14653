import { Screen } from '@/components/basics/Screen';
import { NotFoundState } from '@/components/content/EmptyState';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { WebView } from '@/platform/webView/WebView';
import { isPageLink, WEB_SHOP_SCRIPT } from './webShopPage';

/** A page of the web shop, under the app's header in place of its own. */
export function StaticWebPage({ params }: ScreenProps<'StaticWeb'>) {
  const { link, fromScreen, email } = params;
  const [title] = useLastKnown(params.title || undefined);
  const { navigate, goBack } = useNavigate();

  function leave() {
    if (fromScreen === 'LIVETV') navigate('LiveTVShow', { openPopup: 'open', email });
    else goBack();
  }

  return (
    <Screen header={<ProductHeaderWidget title={title} isHomeApi={false} onPressBack={leave} />}>
      {link ? (
        <WebView
          url={link}
          title={title ?? 'Web page'}
          script={WEB_SHOP_SCRIPT}
          shouldLoad={({ url }) => isPageLink(url)}
        />
      ) : (
        <NotFoundState />
      )}
    </Screen>
  );
}
