import { AppBannerRedirectionTypes as Types } from '@/foundation/constants/banners';
import type { BannerTarget } from '@/foundation/records/home';
import { isValidURL } from '@/foundation/validation/isValidURL';
import type { Destination } from './routes';

/** Where a banner or a promotion leads; nowhere if its type is unknown or its list is none. */
export function bannerDestination({
  type,
  title,
  link = '',
}: Partial<BannerTarget>): Destination | undefined {
  switch (type) {
    case Types.productListPage:
      return productList(title, link);
    case Types.productDetailPage:
      return ['ProductDetail', { title, sku: skuIn(link) }];
    case Types.webPage:
      return ['StaticWeb', { title, link }];
    case Types.zelvaAuctionProductListPage:
      return ['HomeAuctions', { title, link }];
    case Types.zelvaAuctionProductDetailPage:
      return ['ZelvaAuctionProductDetail', { title, auctionZAId: link }];
    default:
      return undefined;
  }
}

/** The link is a category's own, or the address of a category or a search in the web shop. */
function productList(title: string | undefined, link: string): Destination | undefined {
  if (/\/c\/[^/?]/.test(link)) return ['ProductList', { title, url: link }];
  if (/\/c\//.test(link)) return undefined;
  if (/\/search/.test(link)) return ['ProductList', { title, url: link }];
  return isWebAddress(link) ? undefined : ['ProductList', { title, link }];
}

const isWebAddress = (link: string) => /^https?:\/\//i.test(link) || isValidURL(link);

const skuIn = (link: string) => /\/p\/([^/?#]+)/.exec(link)?.[1]?.replace('.html', '') ?? '';
