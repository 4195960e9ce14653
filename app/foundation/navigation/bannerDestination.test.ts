/*
 * Checks which route and parameters a banner leads to, first for links that count as a list's
 * address, then for the other banner types and for links that lead nowhere. Small helpers build
 * the expected destinations under one shared title.
 */
import type { HomeBannerType } from '@/foundation/records/home';
import { bannerDestination } from './bannerDestination';
import type { Destination } from './routes';

const title = 'Sale';
const list = (params: object): Destination => ['ProductList', { title, ...params }];
const product = (sku: string): Destination => ['ProductDetail', { title, sku }];

test.each([
  'https://shop.example/jewelry/c/rings',
  'https://shop.example/c/rings?prefn1=metal&prefv1=Gold|Silver',
  'http://localhost:4600/search?text=ruby',
  '/c/rings',
])('%s is the address of a list', (link) => {
  expect(bannerDestination({ type: 'fpcplp', title, link })).toEqual(list({ url: link }));
});

// In the search/c/ row, /c/ without a category name yields undefined before /search is looked at.
// A sku ends at the next slash, ? or # and loses its .html; a bare number has no /p/ before it, so
// its sku is empty.
test.each<[string, string, Destination | undefined]>([
  ['fpcplp', 'new-arrivals', list({ link: 'new-arrivals' })],
  ['fpcplp', 'https://shop.example/about', undefined],
  ['fpcplp', 'shop.example/about', undefined],
  ['fpcplp', 'https://shop.example/search/c/?text=ruby', undefined],
  ['fpcpdp', 'https://shop.example/ring/p/1234567.html?from=tv', product('1234567')],
  ['fpcpdp', '/p/1234567.html#reviews', product('1234567')],
  ['fpcpdp', '/p/1234567/reviews', product('1234567')],
  ['fpcpdp', '1234567', product('')],
  ['webview', 'https://a.example', ['StaticWeb', { title, link: 'https://a.example' }]],
  ['zaplp', 'categoryname=Rings', ['HomeAuctions', { title, link: 'categoryname=Rings' }]],
  ['zapdp', 'A/17', ['ZelvaAuctionProductDetail', { title, auctionZAId: 'A/17' }]],
  ['video', 'https://a.example', undefined],
])('%s with %s', (type, link, destination) => {
  expect(bannerDestination({ type: type as HomeBannerType, title, link })).toEqual(destination);
});
