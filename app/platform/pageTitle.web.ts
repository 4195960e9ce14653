import { AppConstant } from '@/foundation/constants/retailer';

let announcer: HTMLElement | undefined;

/**
 * A browser's screen reader notices no page change but a reload. The closed shadow root keeps the
 * text apart from the page's own.
 */
function createAnnouncer() {
  const host = document.createElement('div');
  host.style.cssText = 'position: fixed; top: 0; width: 1px; height: 1px; clip-path: inset(50%)';
  const region = document.createElement('div');
  region.ariaLive = 'polite';
  host.attachShadow({ mode: 'closed' }).append(region);
  document.body.append(host);
  return region;
}

export function showPageTitle(title: string) {
  const shown = `${title} | ${AppConstant.AppName}`;
  document.title = shown;
  // The browser itself reads out the title of the first page.
  if (announcer) announcer.textContent = title;
  else announcer = createAnnouncer();
  return () => {
    // The next page may have set its own already.
    if (document.title === shown) document.title = AppConstant.AppName;
  };
}
