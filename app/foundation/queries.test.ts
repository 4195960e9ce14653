import { escapeQueryValue, parseQueryParams, pathSegment, withQuery } from './queries';

test.each([
  ['Rose & Gold & Jade', 'Rose %26 Gold %26 Jade'],
  ['ring #7', 'ring %237'],
  ['50% off, 100%', '50%25 off, 100%25'],
  ['%2 %zz %2f', '%252 %25zz %2f'],
  ['time=10:size={"a":"(b)/é?"}', 'time=10:size={"a":"(b)/é?"}'],
  ['carats=1+ ct', 'carats=1%2B ct'],
])('%p is sent as %p, however often it is escaped', (value, sent) => {
  expect(escapeQueryValue(value)).toBe(sent);
  expect(escapeQueryValue(sent)).toBe(sent);
});

test.each([
  [
    '/list',
    { q: 'a&b', page: 0, all: false, filter: '' },
    '/list?q=a%26b&page=0&all=false&filter=',
  ],
  ['/list?page=1', { sort: 'new', q: undefined }, '/list?page=1&sort=new'],
  ['/list', { q: null }, '/list'],
])('%p with %j is %p', (address, pairs, joined) => {
  expect(withQuery(address, pairs)).toBe(joined);
});

test.each(['../cart?x#y', '..', '.'])('the id %p cannot leave its path segment', (id) => {
  const { pathname } = new URL(`http://localhost/detail/${pathSegment(id)}/reviews`);

  expect(pathname).toMatch(/^\/detail\/[^/]+\/reviews$/);
});

test.each([
  ['/c/rings', {}],
  ['/c/rings?', {}],
  ['/c?a=1&b=2&b=3&b=4', { a: '1', b: ['2', '3', '4'] }],
  ['/c?a=&a=1', { a: '1' }],
  ['/c?a%20b=c+d%26e#top', { 'a b': 'c+d&e#top' }],
  ['/c?a=1=2?b=3', { a: '1' }],
  ['/c?off=50%&100%=a%20b', { off: '50%', '100%': 'a b' }],
  ['/c?toString=1', { toString: '1' }],
])('the query of %p is %j', (address, params) => {
  expect(parseQueryParams(address)).toEqual(params);
});
