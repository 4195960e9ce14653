/*
 * Wraps a title and an HTML body in a complete document. Partner pages get the bare main part,
 * pages of the web shop also a header, a footer and a consent notice. Titles are escaped here but
 * bodies go in as they are, so whoever builds a body must escape any plain text in it.
 */
import type { ShopState } from '../model/state.ts';

export interface Page {
  title: string;
  /** HTML. */
  body: string;
}

/**
 * Each character becomes a numeric reference, `<` for instance `&#60;`. It all happens in one
 * pass, so the ampersand of a new reference is not escaped again. With both quotes covered, the
 * result also fits inside a quoted attribute.
 */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/**
 * Put into every document, so no page has to load a stylesheet. Bodies written elsewhere rely on
 * its class names, as the surveys do on `button`.
 */
const STYLE = `
  body { margin: 0; font: 16px/1.55 system-ui, sans-serif; color: #1c1c1e; background: #fff }
  main { max-width: 640px; margin: auto; padding: 24px 20px 40px }
  h1 { margin: 0 0 12px; font: 400 28px/1.2 Georgia, serif }
  h2 { margin: 24px 0 4px; font-size: 17px }
  p { margin: 0 0 12px; color: #48484a }
  a { color: #7a1730 }
  img, video { display: block; width: 100%; border-radius: 12px; background: #f5f1ec }
  video { aspect-ratio: 16 / 9 }
  header, footer, #consent-tracking { padding: 16px 20px; background: #f5f1ec }
  header { display: flex; gap: 16px; justify-content: space-between; letter-spacing: 3px }
  .button { display: block; margin: 12px 0; padding: 14px; border-radius: 8px; text-align: center;
    color: #fff; background: #1c1c1e; text-decoration: none; font-weight: 600 }
  .button.quiet { color: #1c1c1e; background: #f5f1ec }
  .products { display: grid; grid-template-columns: 1fr 1fr; gap: 20px 12px; margin-top: 12px }
  .products a { color: inherit; text-decoration: none; font-size: 14px }
  .products img { aspect-ratio: 1; margin-bottom: 8px }`;

/**
 * Expects the title as plain text: one escaped beforehand would show its references literally in
 * the browser's tab.
 */
const htmlDocument = (title: string, content: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>${STYLE}</style>
</head>
<body>${content}</body>
</html>`;

const mainOf = ({ title, body }: Page) => `<main><h1>${escapeHtml(title)}</h1>${body}</main>`;

/** A page of a partner. */
export const partnerPage = (page: Page) => htmlDocument(page.title, mainOf(page));

/** With the header, search, footer and consent notice that the client hides. */
export const webShopPage = (shop: ShopState, page: Page) =>
  htmlDocument(
    `${page.title} | Marvix`,
    `<header><b>MARVIX</b>
<form class="site-search"><input aria-label="Search the web shop" placeholder="Search"></form></header>
${mainOf(page)}
<footer>Marvix web shop. ${contactLinks(shop)}</footer>
<div id="consent-tracking">This site uses cookies.</div>`,
  );

/**
 * The same setting is dialled and displayed, so its format has to suit both the `tel:` link and
 * the reader.
 */
export function contactLinks({ settings: { servicePhone } }: ShopState) {
  const mail = 'care@marvix.example';
  return `Call <a href="tel:${servicePhone}">${servicePhone}</a> or write to <a href="mailto:${mail}">${mail}</a>.`;
}
