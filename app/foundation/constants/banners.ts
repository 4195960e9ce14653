/** The `type` of an entry of the home layout, which picks its widget. */
export const AppBannerTypes = {
  heroBanners: 'hero',
  liveTVBanners: 'liveTV',
  currentlyOnAirBanners: 'currentlyOnAir',
  trustBuilderBanners: 'trustBuilder',
  categoriesBanners: 'categories',
  trovellaBanners: 'trovella',
  wishlistBanners: 'wishlist',
  listBanners: 'list',
  offerBanners: 'offer',
  cartBanners: 'cart',
  tlvBanners: 'tlv',
  recommendationBanners: 'recommendation',
  trendingBanners: 'trending',
  bestBanners: 'best',
  priceBanners: 'price',
  spotlightDealsBanners: 'spotlightDeals',
  recentlyViewedBanners: 'recentlyViewed',
  brandBanners: 'brand',
  nouriosBanners: 'nourios',
  upsBanners: 'ups',
  trustWidgets: 'trust',
} as const;

/** The `type` of a banner's target, which picks the screen it opens. */
export const AppBannerRedirectionTypes = {
  productListPage: 'fpcplp',
  productDetailPage: 'fpcpdp',
  zelvaAuctionProductListPage: 'zaplp',
  zelvaAuctionProductDetailPage: 'zapdp',
  webPage: 'webview',
} as const;
