/*
 * Pins down how a link's query becomes an auction filter, and which texts count as web addresses.
 */
import { isUrlValid, parseQueryParams } from './auctionLinks';

// Integer-like keys come first in a JavaScript object, hence `2=x:b=1`. A literal `+` and a stray
// `%` must survive decoding.
it.each([
  ['https://shop.example/a?metal=gold&ref=nav&stone=ruby&stone=opal', 'metal=gold:stone=ruby,opal'],
  ['https://shop.example/a?name=Rose%20Gold+1&off=50%', 'name=Rose Gold+1:off=50%'],
  ['https://shop.example/a?b=1&2=x', '2=x:b=1'],
  ['https://shop.example/a?ref=nav', ''],
  ['https://shop.example/a?', ''],
  ['https://shop.example/a', undefined],
])('%s is the filter %p', (url, filter) => {
  expect(parseQueryParams(url)).toBe(filter);
});

it.each([
  ['https://shop.example/a?b=c', true],
  ['http://shop.example', true],
  ['mailto:help@shop.example', false],
  ['tel:5125550134', false],
  ['/auctions', false],
  ['categoryname=Rings:metal=gold', false],
])('%s is a web address: %s', (text, expected) => {
  expect(isUrlValid(text)).toBe(expected);
});
