import { AppConfiguration } from '@/foundation/configuration';
import { hidingScript } from '@/platform/webView/hidingScript';

const { referralWidgetClass } = AppConfiguration;

/** Takes from a page what the app has of its own: frame, search, chat, notices and offers. */
export const WEB_SHOP_SCRIPT = hidingScript({
  hideFirst: [
    'header',
    'footer',
    '.header-title-image',
    '.extole-js-overlay-cta-wrapper',
    ...(referralWidgetClass ? [`.${referralWidgetClass}`] : []),
  ],
  hideAll: [
    '.site-search',
    '.menu-search-container',
    '.simple-search-form',
    '.search-mobile',
    '.embeddedServiceHelpButton',
  ],
  makeInvisible: ['#consent-tracking', '.merchantCookiesConsent', '.footer-layout'],
});

/** Links that would start a call or an e-mail are not followed. */
export const isPageLink = (address: string) => !/^(tel|mailto):/i.test(address);
