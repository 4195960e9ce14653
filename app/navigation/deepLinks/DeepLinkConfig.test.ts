import { AppConfiguration } from '@/foundation/configuration';
import { stateShowing } from '@/foundation/navigation/places';
import type { Place } from '@/foundation/navigation/routes';
import { DeepLinkConfig } from './DeepLinkConfig';
import { PAGES_BY_NAME } from './pathTable';
import { readLink } from './readLink';

const addressOf = (place: Place) => DeepLinkConfig.getPathFromState?.(stateShowing(place));

test.each<[Place, string]>([
  [{ name: 'ProductDetail', params: { sku: '71/00', title: 'Ring' } }, '/p/71%2F00'],
  [{ name: 'ProductList', params: { link: 'rings', title: 'Rings' } }, '/c/rings'],
  [
    {
      name: 'ProductList',
      params: { url: `${AppConfiguration.deepLinkBseUrl}/c/rings?utm_source=mail&srule=new` },
    },
    '/c/rings?srule=new',
  ],
  [
    { name: 'SearchProductList', params: { search: 'gold & ruby' } },
    '/search?text=gold%20%26%20ruby',
  ],
  [{ name: 'SearchProductList', params: { search: '50%25 off' } }, '/search?text=50%25%20off'],
  [
    { name: 'ZelvaAuctionProductDetail', params: { auctionZAId: '9', title: 'x' } },
    '/auction?auctionid=9',
  ],
  [
    { name: 'ZelvaAuctionSearchResult', params: { search: 'ruby & co', filter: 'metal=Gold' } },
    '/online-auctions?productname=ruby%20%26%20co&metal=Gold',
  ],
  [
    { name: 'ZelvaAuctionCategoryResult', params: { category: 'categoryname=Rings', title: 'x' } },
    '/online-auction?category=categoryname%3DRings',
  ],
  [{ name: 'ProductReviewRating', params: { sku: '71' } }, '/p/71'],
  [{ name: 'OrderDetails', params: { id: '77', orderDate: 'x' } }, '/Order-Details?orderID=77'],
  [
    { name: 'OrderDetails', params: { id: '77', orderItemType: { orderType: 'Stavio' } } },
    '/Order-Details?orderID=77&orderType=Stavio',
  ],
  [{ name: 'OrderHistory', params: { orderTab: 2 } }, '/SVOrderHistory'],
  [{ name: 'Cart', params: { cartType: 'fpc' } }, '/Cart'],
  [{ name: 'Cart', params: { screen: 'auction' } }, '/Cart?cartType=zelvaauction'],
  [
    { name: 'PaymentOrder', params: { cartType: 'auction' } },
    '/PaymentOrder?cartType=zelvaauction',
  ],
  [{ name: 'ResetPassword', params: { Token: 'secret' } }, '/ResetPassword'],
  [{ name: 'Home' }, '/'],
])('the browser shows for %j the address %s', (place, address) => {
  expect(addressOf(place)).toBe(address);
});

test.each(PAGES_BY_NAME)('a reload of %s leads back to it', (name) => {
  expect(readLink(`/${name}`)?.place?.name).toBe(name);
});
