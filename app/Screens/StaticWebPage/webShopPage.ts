import { AppConfiguration } from '@/foundation/configuration';
import { WEB_SHOP_FRAME } from '@/foundation/constants/webShopFrame';
import { parseUrl } from '@/foundation/queries';
import { hidingScript } from '@/platform/webView/hidingScript';

/** Takes from a page what the app has of its own: frame, search, chat, notices and offers. */
export const WEB_SHOP_SCRIPT = hidingScript({
  ...WEB_SHOP_FRAME,
  hideAll: [
    '.site-search',
    '.menu-search-container',
    '.simple-search-form',
    '.search-mobile',
    ...WEB_SHOP_FRAME.hideAll,
  ],
});

/** Links that would start a call or an e-mail are not followed. */
export const isPageLink = (address: string) => !/^(tel|mailto):/i.test(address);

const hostOf = (address: string) => parseUrl(parseUrl(address)?.origin ?? '')?.host;

/**
 * The host of a page that is neither the web shop's nor on the host that the app has opened. Behind
 * an address without a host, such as "about:blank", is still the page that led there.
 */
export function foreignHost(address: string, opened: string, former?: string) {
  const host = hostOf(address);
  if (!host) return former;
  return [AppConfiguration.deepLinkBseUrl, opened].map(hostOf).includes(host) ? undefined : host;
}
