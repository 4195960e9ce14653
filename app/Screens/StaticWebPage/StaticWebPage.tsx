import { useState } from 'react';
import { Screen } from '@/components/basics/Screen';
import { NotFoundState } from '@/components/content/EmptyState';
import { WebPage } from '@/components/content/WebPage';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnSignOut } from '@/state/listening';
import { foreignHost, isPageLink, WEB_SHOP_SCRIPT } from './webShopPage';

/**
 * A page of the web shop, under the app's header in place of its own. On a stranger's host the
 * header names that host, so that no page passes for the shop's.
 */
export function StaticWebPage({ params }: ScreenProps<'StaticWeb'>) {
  const { link, fromScreen, email } = params;
  const [title] = useLastKnown(params.title || undefined);
  const [stranger, setStranger] = useState<{ link: string; host?: string }>();
  const { navigate, goBack } = useNavigate();
  // Whoever signed in inside the page would stay signed in there.
  const [session, setSession] = useState(0);
  useOnSignOut(() => setSession((ended) => ended + 1));

  function leave() {
    if (fromScreen === 'LIVETV') navigate('LiveTVShow', { openPopup: 'open', email });
    else goBack();
  }

  return (
    <Screen
      header={
        <ProductHeaderWidget
          title={(stranger?.link === link && stranger?.host) || title}
          isHomeApi={false}
          onPressBack={leave}
        />
      }
    >
      {link ? (
        <WebPage
          key={session}
          url={link}
          title={title ?? 'Web page'}
          script={WEB_SHOP_SCRIPT}
          shouldLoad={({ url }) => isPageLink(url)}
          onAddressChange={(address) =>
            setStranger((former) => ({ link, host: foreignHost(address, link, former?.host) }))
          }
          onUnknownAddress={() => setStranger({ link, host: 'Another website' })}
        />
      ) : (
        <NotFoundState />
      )}
    </Screen>
  );
}
