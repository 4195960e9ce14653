import {
  findFocusedRoute,
  type LinkingOptions,
  type ParamListBase,
} from '@react-navigation/native';
import type {
  AuctionDetailParams,
  AuctionListParams,
} from '@/foundation/navigation/params/auctions';
import type {
  ProductDetailParams,
  ProductListParams,
  ReviewScreenParams,
} from '@/foundation/navigation/params/catalogue';
import type { OrderDetailsParams, OrderHistoryParams } from '@/foundation/navigation/params/orders';
import { stateShowing } from '@/foundation/navigation/places';
import { decodeLeniently, pathSegment } from '@/foundation/queries';
import { tabFor } from '@/Screens/Checkout/CartPage/Cart/cartRules';
import { LINK_PREFIXES, pathOf, readLink } from './readLink';

const PAGES_AT_ROOT = ['Home', 'DrawerNavigation', 'Walkthrough'];

type AddressParams = ProductDetailParams &
  ReviewScreenParams['WriteAReview'] &
  AuctionDetailParams &
  AuctionListParams &
  OrderDetailsParams &
  OrderHistoryParams;

/** The web shop's address of what the page shows, so that a reload opens the same. */
function webShopAddress(name: string, params: Partial<AddressParams> = {}) {
  switch (name) {
    case 'Cart':
    case 'PaymentOrder':
      return tabFor(params) === 'auction' && `/${name}?cartType=zelvaauction`;
    case 'OrderHistory':
    case 'SVOrderHistory':
      return params.orderTab === 2 ? '/SVOrderHistory' : '/OrderHistory';
    case 'ZAAuctionsPDP':
    case 'ZelvaAuctionProductDetail':
      return params.auctionZAId && `/auction?auctionid=${encodeURIComponent(params.auctionZAId)}`;
    case 'ZelvaAuction':
      return '/online-auctions';
    case 'auctionsSearch':
    case 'ZelvaAuctionSearchResult':
      return auctionSearchAddress(params);
    case 'auctionsCategory':
    case 'ZelvaAuctionCategoryResult':
      return `/online-auction?category=${encodeURIComponent(params.category ?? '')}`;
    case 'OrderDetails': {
      // The order's record doesn't tell how the page shows it.
      const kind = params.orderItemType?.orderType === 'Stavio' ? '&orderType=Stavio' : '';
      return params.id && `/Order-Details?orderID=${encodeURIComponent(params.id)}${kind}`;
    }
    case 'ProductDetail':
    case 'ProductQuestionAnswer':
    case 'ProductReviewRating':
    case 'WriteAReview': {
      // What is said of a product has no address: a reload leads to the product.
      const sku = params.sku ?? params.productSKU;
      return sku && `/p/${pathSegment(sku)}`;
    }
    case 'ProductList':
    case 'SearchProductList':
      return listAddress(params);
    default:
      return undefined;
  }
}

/** A campaign is reported when its link is followed, and not again at a reload. */
function withoutCampaign(address: string) {
  const [path, query = ''] = address.split(/\?(.*)/s);
  const pairs = query.split('&').filter((pair) => pair && !pair.startsWith('utm_'));
  return [path, ...(pairs.length > 0 ? [pairs.join('&')] : [])].join('?');
}

function listAddress({ url, search, link }: ProductListParams) {
  if (url) return withoutCampaign(`/${(pathOf(url) ?? url).replace(/^\/+/, '')}`);
  if (search) return `/search?text=${encodeURIComponent(decodeLeniently(search))}`;
  return link && `/c/${pathSegment(link)}`;
}

function auctionSearchAddress({ search = '', filter = '' }: AuctionListParams) {
  const pairs = filter.split(':').filter(Boolean);
  const query = pairs.map((pair) => `&${encodeURIComponent(pair).replace('%3D', '=')}`);
  return `/online-auctions?productname=${encodeURIComponent(search)}${query.join('')}`;
}

/** What the container needs for a browser's address bar, and for its Back and Forward. */
export const DeepLinkConfig: LinkingOptions<ParamListBase> = {
  prefixes: LINK_PREFIXES,

  // Links come in through `useEntrances`, which can hold one back while the update prompt shows.
  getInitialURL: () => null,
  subscribe: () => undefined,

  getStateFromPath: (path) => stateShowing(readLink(path)?.place ?? { name: 'DrawerNavigation' }),

  // No other parameters: they hold reset tokens, e-mail addresses and card details.
  getPathFromState(state) {
    const { name, params } = findFocusedRoute(state) ?? { name: 'Home' };
    if (PAGES_AT_ROOT.includes(name)) return '/';
    return webShopAddress(name, params) || `/${encodeURIComponent(name)}`;
  },
};
