import { setting } from './settings';

export const AppConfiguration = {
  baseURL: setting('MARVIX_BASE_URL'),
  xApi_key: setting('MARVIX_API_KEY'),

  // A screen asks for a campaign by its selector and finds it in the response by its id.
  dyBaseURL: setting('MARVIX_DY_BASE_URL'),
  dyKey: setting('MARVIX_DY_KEY'),
  dyHomeBestSellers: '809332',
  dyHomeBestSellersSelector: 'Home_BestSellers',
  dyHomeNewArrivals: '809333',
  dyHomeNewArrivalsSelector: 'Home_NewArrivals',
  dyHomeTopRatedItems: '809334',
  dyHomeTopRatedItemsSelector: 'Home_TopRatedItems',
  dyHomeRecommendedForYou: '1022314',
  dyHomeRecommendedForYouSelector: 'RN_HP_Recs_1',
  dyHomeBestSellerOfWeek: '809335',
  dyHomeBestSellerOfWeekSelector: 'Home_BestSellerOfWeek',
  dyHomeBanners: '809528',
  dyHomeBannersSelector: 'Home_Banners',
  dyHomePromotionalBar: '1022309',
  dyHomePromotionalBarSelector: 'RN_HP_Top_PromoBar',
  dyOthers: '1022308',
  dyOthersSelector: 'RN_HP_Screen_YPF_TB',
  dyPDPRecommendedForYou: '1022310',
  dyPDPRecommendedForYouSelector: 'RN_PDP_Recs_1',

  apertureBaseURL: setting('MARVIX_APERTURE_BASE_URL'),
  apertureKey: setting('MARVIX_APERTURE_KEY'),

  turntoBaseURL: setting('MARVIX_TURNTO_BASE_URL'),
  turntoKey: setting('MARVIX_TURNTO_KEY'),
  yotpoBaseURL: setting('MARVIX_YOTPO_BASE_URL'),
  yotpoCookie: setting('MARVIX_YOTPO_COOKIE'),
  yotpoKey: setting('MARVIX_YOTPO_KEY'),
  yotpoSecret: setting('MARVIX_YOTPO_SECRET'),

  pubNubOrigin: setting('MARVIX_PUBNUB_ORIGIN'),
  pubNubSubKey: setting('MARVIX_PUBNUB_SUBSCRIBE_KEY'),
  pubNubLiveTVChannel: 'liveAuctionMarvixProd',

  liveStreamBaseURL: setting('MARVIX_LIVE_STREAM_URL'),

  salesforceChatOrgId: setting('MARVIX_CHAT_ORG_ID'),
  salesforceChatButtonId: setting('MARVIX_CHAT_BUTTON_ID'),
  salesforceChatDeploymentId: setting('MARVIX_CHAT_DEPLOYMENT_ID'),
  salesforceChatLiveAgentPod: setting('MARVIX_CHAT_AGENT_POD'),
  issueSurveyURL: setting('MARVIX_ISSUE_SURVEY_URL'),
  auctionSurveyURL: setting('MARVIX_AUCTION_SURVEY_URL'),

  deepLinkBseUrl: setting('MARVIX_WEB_SHOP_URL'),
  deepLinkUriSchema: 'marvixrn://',
  referralWidgetClass: setting('MARVIX_REFERRAL_WIDGET_CLASS'),

  uxCamKey: setting('MARVIX_UXCAM_KEY'),
  msClarityKey: setting('MARVIX_CLARITY_KEY'),
  site24X7Key: setting('MARVIX_SITE24X7_KEY'),

  applePayMerchantId: setting('MARVIX_APPLE_PAY_MERCHANT_ID'),
  gpMerchantId: setting('MARVIX_GOOGLE_PAY_MERCHANT_ID'),
  gpMerchantIdPayPageId: setting('MARVIX_GOOGLE_PAY_PAGE_ID'),
  gpEnvironment: setting('MARVIX_GOOGLE_PAY_ENVIRONMENT'),
  gpMerchantOrderId: 'androidpay_1',
  gpMerchantTransactionId: 'androidpay_1',
  gpMerchantReportGroup: '*mobile',

  payPalReturnURL: setting('MARVIX_PAYPAL_RETURN_URL'),
  payPalCancelURL: setting('MARVIX_PAYPAL_CANCEL_URL'),
  payPalSandboxURL: setting('MARVIX_PAYPAL_SANDBOX_URL'),
  payPalSandboxClientId: setting('MARVIX_PAYPAL_SANDBOX_CLIENT_ID'),
  payPalSandboxSecret: setting('MARVIX_PAYPAL_SANDBOX_SECRET'),

  googleSigninClientId: setting('MARVIX_GOOGLE_WEB_CLIENT_ID'),
  googleAndroidClientId: setting('MARVIX_GOOGLE_ANDROID_CLIENT_ID'),
  googleIosClientId: setting('MARVIX_GOOGLE_IOS_CLIENT_ID'),

  appStoreURL: setting('MARVIX_APP_STORE_URL'),
  playStoreURL: setting('MARVIX_PLAY_STORE_URL'),
} as const;
