/*
 * A browser lets nobody reach into a frame of another origin. So a page whose server allows it is
 * fetched, given its scripts, and shown from that text in a frame without any origin, where it can
 * reach neither the app nor its storage. Any other page is only shown: no script gets in, and its
 * links are not seen.
 */

export interface FramedPage {
  url: string;
  /** Absent when the page can't be read. */
  html?: string;
  wasRedirected?: boolean;
}

/** Hands the page's links and queries to the app instead of following them. */
const LINK_REPORTER = `
function report(event, url) {
  event.preventDefault();
  parent.postMessage({ follow: url }, '*');
}
addEventListener('click', (event) => {
  const link = event.target.closest('a[href]');
  if (!link || event.defaultPrevented || link.protocol === 'javascript:') return;
  if (!link.getAttribute('href').startsWith('#')) return report(event, link.href);
  event.preventDefault();
  document.getElementById(link.hash.slice(1))?.scrollIntoView();
});
addEventListener('submit', (event) => {
  const form = event.target;
  if (form.method !== 'get' || event.defaultPrevented) return;
  const url = new URL(form.getAttribute('action') ?? '', document.baseURI);
  url.search = new URLSearchParams(new FormData(form, event.submitter));
  report(event, url.href);
});`;

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url) && URL.canParse(url);

function withScripts(html: string, url: string, script: string) {
  const page = new DOMParser().parseFromString(html, 'text/html');
  const base = Object.assign(page.createElement('base'), { href: url });
  const run = (text: string) => Object.assign(page.createElement('script'), { text });
  page.head.prepend(base, run(`{${LINK_REPORTER}}`), run(script));
  page.body.append(run(script));
  return `<!doctype html>${page.documentElement.outerHTML}`;
}

/** Fails when the server can't be reached. */
export async function fetchFramedPage(
  url: string,
  signal: AbortSignal,
  script = '',
): Promise<FramedPage> {
  if (!isWebAddress(url)) throw new Error(`Not a web address: ${url}`);
  const response = await fetch(url, { signal }).catch(() => undefined);
  if (!response) {
    // CORS may hide the response. An opaque one still proves that the server can be reached.
    await fetch(url, { signal, mode: 'no-cors' });
    return { url };
  }
  const text = await response.text();
  if (!response.headers.get('content-type')?.includes('text/html')) return { url };
  const html = withScripts(text, response.url, script);
  return { url: response.url, html, wasRedirected: response.redirected };
}

/** The address that a message of the link reporter asks for. */
export function followedLink(message: unknown) {
  const url = message instanceof Object && 'follow' in message ? message.follow : undefined;
  return typeof url === 'string' ? url : undefined;
}

/** A page that shares the app's origin would share its storage too, so it gets none. */
export function sandboxOf({ url, html }: FramedPage) {
  const keepsOrigin = html === undefined && new URL(url).origin !== location.origin;
  return `allow-scripts allow-forms${keepsOrigin ? ' allow-same-origin' : ''}`;
}
