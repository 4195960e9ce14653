import { AppConfiguration } from '@/foundation/configuration';
import { keptParams } from '@/foundation/navigation/keptParams';
import type { Destination, Place, RouteName } from '@/foundation/navigation/routes';
import { auctionCategoryOf } from './auctionCategory';
import { type ParsedLink, textOf } from './parseLink';

/**
 * Gives a screen the parameters that its links may carry, or nothing when the link lacks what it
 * needs. Anybody can write a link, so no other parameter reaches a screen, and none names the page.
 */
type Rewrite = (link: ParsedLink) => Place | undefined;

const to = (...[name, params]: Destination): Place => ({ name, params });

const auctionCart = () => to('AuctionCart', { cartType: 'auction', screen: 'auction' });

const productList: Rewrite = ({ path, pathPart, rawQuery }) =>
  pathPart.includes('auctions')
    ? to('auctionsCategory', { category: auctionCategoryOf(pathPart, rawQuery) })
    : to('ProductList', { url: path, isDeepLink: true });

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

const auctionList: Rewrite = ({ query }) => {
  // No auction has a campaign: as a filter, it can leave an empty list.
  const keys = Object.keys(query)
    .filter((key) => !key.startsWith('utm_'))
    .sort();
  if (keys.length === 0) return to('ZelvaAuction', { isDeepLink: true });
  const filter = keys
    .filter((key) => key !== 'productname')
    .map((key) => `${key}=${query[key]}`)
    .join(':');
  return keys.includes('productname')
    ? to('ZelvaAuctionSearchResult', {
        search: textOf(query.productname),
        filter,
        isDeepLink: true,
      })
    : to('ZelvaAuctionCategoryResult', { category: filter, title: '' });
};

const asBeforeReload: Rewrite = ({ name }) => ({ name, params: keptParams(name) });

const REWRITES: Partial<Record<RouteName, Rewrite>> = {
  Login: asBeforeReload,
  OrderConfirmation: (link) => (keptParams(link.name) ? asBeforeReload(link) : undefined),
  ResetPassword: ({ params }) => {
    const [Token, email, isPin] = [params.Token, params.email, params.isPin].map(textOf);
    return Token ? to('ResetPassword', { Token, email, isPin }) : undefined;
  },
  ProductList: productList,
  SearchProductList: ({ query }) =>
    to('SearchProductList', { search: encodeURIComponent(textOf(query.text)), isDeepLink: true }),
  ProductDetail: ({ params }) =>
    to('ProductDetail', { sku: textOf(params.sku).replace('.html', '') }),
  Cart: ({ query }) =>
    query.cartType === 'zelvaauction' ? auctionCart() : to('Cart', { cartType: 'fpc' }),
  AuctionCart: auctionCart,
  OrderHistory: () => to('OrderHistory', { orderTab: 1 }),
  SVOrderHistory: () => to('SVOrderHistory', { orderTab: 2 }),
  OrderDetails: ({ query }) =>
    to('OrderDetails', {
      id: textOf(query.orderID) || undefined,
      ...(query.orderType === 'Stavio' && { orderItemType: { orderType: 'Stavio' } }),
    }),
  Giveaway: sweepstake,
  Giveaways: sweepstake,
  ZelvaAuction: auctionList,
  ZelvaAuctionProductDetail: auctionDetail,
  ZelvaAuctionProductDetailShow: auctionDetail,
  auctionsCategory: ({ query }) => to('auctionsCategory', { category: textOf(query.category) }),
};

export const rewrite: Rewrite = (link) => {
  const known = REWRITES[link.name];
  return known ? known(link) : { name: link.name };
};
