import { AppConfiguration } from '@/foundation/configuration';

const { referralWidgetClass } = AppConfiguration;

/** CSS selectors of what surrounds every page of the web shop: header, footer, chat and notices. */
export const WEB_SHOP_FRAME = {
  hideFirst: [
    'header',
    'footer',
    '.header-title-image',
    '.extole-js-overlay-cta-wrapper',
    ...(referralWidgetClass ? [`.${referralWidgetClass}`] : []),
  ],
  hideAll: ['.embeddedServiceHelpButton'],
  makeInvisible: ['#consent-tracking', '.merchantCookiesConsent', '.footer-layout'],
};
