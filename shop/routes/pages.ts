/*
 * Serves the shop's web pages, the partners' pages and the page that stands in for PayPal's
 * approval, all as HTML text. A common helper registers each address with a function that renders
 * it at every call, so the pages follow the shop's current state. Fixed texts come from two
 * tables, and the streaming, product and approval pages are built here. A last route for all other
 * addresses serves giveaways and refuses the rest.
 */
import type { StockUnit } from '../catalogue/product.ts';
import { cents, dollarText } from '../core/money.ts';
import { refuse } from '../core/refusal.ts';
import type { Call, Routes } from '../http/router.ts';
import { articleFor } from '../model/inventory.ts';
import type { ShopState } from '../model/state.ts';
import { pageUrl, productUrl, sizedPicture, streamUrl } from '../model/urls.ts';
import { contactLinks, escapeHtml, partnerPage, webShopPage, type Page } from '../pages/layout.ts';
import { GIVEAWAY_PAGE, PARTNER_PAGES, WEB_SHOP_PAGES } from '../pages/texts.ts';

const PRODUCTS_BESIDE_STREAM = 6;

const pictureTag = (shop: ShopState, unit: StockUnit, size: number) =>
  `<img alt="" src="${escapeHtml(sizedPicture(shop, unit.pictures[0], size))}">`;

function streamingPage(shop: ShopState): Page {
  const tiles = shop.tv.aired.slice(0, PRODUCTS_BESIDE_STREAM).map(({ product }) => {
    const caption = `${escapeHtml(product.genericName)}<br><b>${dollarText(cents(product.price))}</b>`;
    return `<a href="${productUrl(shop, product)}">${pictureTag(shop, product, 400)}${caption}</a>`;
  });
  return {
    title: 'Live Now',
    body: `<video src="${streamUrl(shop)}" autoplay muted playsinline controls></video>
<h2>From the show</h2><div class="products">${tiles.join('')}</div>`,
  };
}

function approvalPage(shop: ShopState, token: string): Page {
  // URLSearchParams encodes the token for the address, and escapeHtml then encodes the address for
  // the attribute. Both are needed, since the "&" between the parameters has a meaning of its own
  // in HTML.
  const approve = pageUrl(shop, `/return?${new URLSearchParams({ token, PayerID: 'LOCAL' })}`);
  return {
    title: 'Pay with PayPal',
    body: `<p>No money moves in the local shop.</p>
<a class="button" href="${escapeHtml(approve)}">Approve</a>
<a class="button quiet" href="${pageUrl(shop, '/cancel')}">Cancel</a>`,
  };
}

export const pageRoutes: Routes = (shop, on) => {
  function serve(path: string, render: (call: Call) => string) {
    // The first character is cut off and a slash written in its place, so each path must begin
    // with one: "giveaway" would become "GET /iveaway".
    on.plain(`GET /${path.slice(1)}`, (call, reply) => {
      // Rendering comes first, as it may refuse the call, and a refusal should not be labelled as
      // HTML.
      const html = render(call);
      reply.type('text/html; charset=utf-8');
      return html;
    });
  }

  const withContact = ({ title, body }: Page) =>
    webShopPage(shop, { title, body: `${body}<h2>Need help?</h2><p>${contactLinks(shop)}</p>` });

  for (const [path, page] of Object.entries(WEB_SHOP_PAGES)) serve(path, () => withContact(page));
  for (const [path, page] of Object.entries(PARTNER_PAGES)) serve(path, () => partnerPage(page));

  serve('/LiveStreaming', () => webShopPage(shop, streamingPage(shop)));

  serve('/p/:sku', ({ params }) => {
    // The address works with and without ".html". An unknown SKU is given 404 here.
    const { unit } = articleFor(params.sku?.replace(/\.html$/, ''), 404);
    const body = `${pictureTag(shop, unit, 1024)}${unit.description}`;
    return webShopPage(shop, { title: unit.name, body });
  });

  serve('/paypal/approve', ({ query }) =>
    partnerPage(approvalPage(shop, query.token ?? refuse('The token is missing.'))),
  );

  // Sweepstakes live at any depth.
  serve('/*', ({ params }) => {
    // The wildcard leaves out the leading slash, which the pattern needs to match "/giveaway" at
    // the top level.
    const path = `/${params['*']}`;
    // The word must fill a whole step of the path: "/events/giveaways/spring" passes and
    // "/giveawayspring" does not. Fastify prefers more exact routes, so only addresses that none
    // of them took arrive here.
    if (!/\/giveaways?(\/|$)/.test(path)) refuse(`The shop has no GET ${path}.`, 404);
    return withContact(GIVEAWAY_PAGE);
  });
};
