/*
 * Checks the web pages by address, status and links, with one shop for all tests because they only
 * read. The links are taken from the raw HTML, so escaped characters show up as written.
 */
import { stillShop } from '../testing/visit.ts';

const { api } = stillShop();

const linksOn = async (path: string) =>
  [...(await api.inject(path)).payload.matchAll(/href="([^"]+)"/g)].map(([, href]) => href);

// The giveaway page answers at any depth, while other unknown addresses get 404. The header must
// be there in both cases.
it.each([
  ['/terms.html', 200],
  ['/giveaway', 200],
  ['/giveaway/spring', 200],
  ['/events/giveaways/spring', 200],
  ['/nothing.html', 404],
  ['/api/v1/nothing', 404],
])('answers %s with %i, to any origin', async (url, status) => {
  const { statusCode, headers } = await api.inject({ url, headers: { origin: 'http://a.test' } });

  expect([statusCode, headers['access-control-allow-origin']]).toEqual([status, '*']);
});

it('links products from the streaming page', async () => {
  expect(await linksOn('/LiveStreaming')).toContainEqual(expect.stringMatching(/\/p\/\d+$/));
});

it('hands PayPal’s token to the return address, harmlessly', async () => {
  // The token contains characters that would end the attribute and open a tag. They must come back
  // percent-encoded inside the link, with the cancel link after it still whole.
  expect(await linksOn('/paypal/approve?token="><script>')).toEqual([
    expect.stringContaining('/return?token=%22%3E%3Cscript%3E'),
    expect.stringMatching(/\/cancel$/),
  ]);
});
