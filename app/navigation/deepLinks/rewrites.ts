import { AppConfiguration } from '@/foundation/configuration';
import type { Destination, Place, RouteName } from '@/foundation/navigation/routes';
import { auctionCategoryOf } from './auctionCategory';
import { type ParsedLink, textOf } from './parseLink';

/** Gives a screen the parameters it reads, or nothing when the link lacks what it needs. */
type Rewrite = (link: ParsedLink) => Place | undefined;

const to = (...[name, params]: Destination): Place => ({ name, params });

const auctionCart = () => to('AuctionCart', { cartType: 'auction', screen: 'auction' });

const productList: Rewrite = ({ path, pathPart, rawQuery, params }) =>
  pathPart.includes('auctions')
    ? to('auctionsCategory', { category: auctionCategoryOf(pathPart, rawQuery) })
    : to('ProductList', { url: path, title: textOf(params.title), isDeepLink: true });

const sweepstake: Rewrite = ({ name, path }) => ({
  name,
  params: {
    title: 'Sweepstake',
    link: `${AppConfiguration.deepLinkBseUrl}/${path.replace(/^\/+/, '')}`,
  },
});

const auctionDetail: Rewrite = ({ name, params }) => {
  const auctionZAId = textOf(params.auctionid);
  return auctionZAId ? { name, params: { auctionZAId, isGoBack: true } } : undefined;
};

const auctionList: Rewrite = ({ query, params }) => {
  const keys = Object.keys(query).sort();
  if (keys.length === 0) {
    return to('ZelvaAuction', { title: textOf(params.title), isDeepLink: true });
  }
  const filter = keys
    .filter((key) => key !== 'productname')
    .map((key) => `${key}=${query[key]}`)
    .join(':');
  return keys.includes('productname')
    ? to('ZelvaAuctionSearchResult', { search: textOf(query.productname), filter })
    : to('ZelvaAuctionCategoryResult', { category: filter, title: '' });
};

const REWRITES: Partial<Record<RouteName, Rewrite>> = {
  ResetPassword: ({ name, params }) => (textOf(params.Token) ? { name, params } : undefined),
  ProductList: productList,
  SearchProductList: ({ query }) =>
    to('SearchProductList', { search: encodeURIComponent(textOf(query.text)), isDeepLink: true }),
  ProductDetail: ({ params }) =>
    to('ProductDetail', { ...params, sku: textOf(params.sku).replace('.html', '') }),
  Cart: ({ query }) =>
    query.cartType === 'zelvaauction' ? auctionCart() : to('Cart', { cartType: 'fpc' }),
  AuctionCart: auctionCart,
  OrderHistory: () => to('OrderHistory', { orderTab: 1 }),
  SVOrderHistory: () => to('SVOrderHistory', { orderTab: 2 }),
  OrderDetails: ({ query }) => to('OrderDetails', { id: textOf(query.orderID) || undefined }),
  Giveaway: sweepstake,
  Giveaways: sweepstake,
  ZelvaAuction: auctionList,
  ZelvaAuctionProductDetail: auctionDetail,
  ZelvaAuctionProductDetailShow: auctionDetail,
  // `link` is the page that the tab's web view loads: no outsider may choose it.
  Stream: ({ name, params: { link, ...params } }) => ({ name, params }),
};

const asParsed: Rewrite = ({ name, params }) => ({ name, params });

export const rewrite: Rewrite = (link) => (REWRITES[link.name] ?? asParsed)(link);
