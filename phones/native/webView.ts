/* Web views. They load pages from the shop, but neither draw them nor run their scripts. */
import { DomUtils, parseDocument } from 'htmlparser2';
import type { Device } from './device.ts';
import { standIn } from './standIn.ts';
import type { View } from './views.ts';

interface Browser {
  view: View;
  /** The addresses of the pages, the present one last. */
  history: string[];
  html: string;
}

type Send = (view: View, event: string, detail: object) => void;

const ROUND_TRIP_MS = 50;

const sourceOf = ({ props }: View) => (props.newSource as { uri?: string } | undefined)?.uri;

function isNamed(link: Parameters<typeof DomUtils.textContent>[0], name: string | RegExp) {
  const text = DomUtils.textContent(link).trim();
  return typeof name === 'string' ? text === name : name.test(text);
}

export function createWebViews(device: Device, send: Send, isOnScreen: (view: View) => boolean) {
  const { system, clock, network, cookies, callApp } = device;
  const browsers = new Map<number, Browser>();
  const decisions: ((isAllowed: boolean) => void)[] = [];

  const stateOf = ({ history }: Browser, url: string) => ({
    ...{ url, loading: true, title: '', canGoBack: history.length > 1, canGoForward: false },
  });

  /** Whether the app lets the page load. */
  const ask = (browser: Browser, url: string) =>
    new Promise<boolean>((decide) => {
      const lockIdentifier = decisions.push(decide);
      const request = { ...stateOf(browser, url), lockIdentifier, isTopFrame: true };
      if (system === 'ios') return send(browser.view, 'topShouldStartLoadWithRequest', request);
      const { messagingModuleName } = browser.view.props;
      const question = { nativeEvent: request, messagingModuleName };
      callApp('RNCWebViewMessagingModule', 'onShouldStartLoadWithRequest', question);
    });

  async function load(browser: Browser, history: string[]) {
    const { view } = browser;
    const url = history.at(-1)!;
    const tell = (event: string, detail = {}) =>
      send(view, event, { ...stateOf(browser, url), ...detail });

    if (system === 'ios') tell('topLoadingStart');
    tell('topLoadingProgress', { progress: 0.1 });
    const headers = cookies.addTo({});
    const response = await network.send({ method: 'GET', url, headers });
    clock.after(ROUND_TRIP_MS, () => {
      if (!response) {
        // Android also reports that the page has loaded.
        if (system === 'android') tell('topLoadingFinish');
        return tell('topLoadingError', { code: -2, description: 'No connection' });
      }
      cookies.keep(response);
      Object.assign(browser, { history, html: response.body });
      if (response.status >= 400) tell('topHttpError', { statusCode: response.status });
      if (system === 'android') tell('topLoadingStart');
      tell('topLoadingProgress', { progress: 1 });
      tell('topLoadingFinish', { loading: false });
    });
  }

  async function begin(view: View, url: string) {
    const browser = { view, history: [], html: '' };
    browsers.set(view.tag, browser);
    // Android asks only about links.
    if (system === 'android' || (await ask(browser, url))) await load(browser, [url]);
  }

  const commands: Record<string, (browser: Browser) => void> = {
    goBack: (browser) =>
      browser.history.length > 1 && void load(browser, browser.history.slice(0, -1)),
    reload: (browser) => void load(browser, browser.history),
  };

  return {
    module: standIn({
      shouldStartLoadWithLockIdentifier: (isAllowed: boolean, lock: number) =>
        decisions[lock - 1]?.(isAllowed),
    }),
    clear: () => browsers.clear(),
    command(view: View, name: string) {
      const browser = browsers.get(view.tag);
      if (browser) commands[name]?.(browser);
    },

    /** Call it for every new view, and for every change of one. */
    follow(view: View, before?: View) {
      const url = sourceOf(view);
      if (url && url !== (before && sourceOf(before))) clock.after(1, () => void begin(view, url));
    },

    /** The web page on the screen. */
    page() {
      const browser = [...browsers.values()].findLast(({ view }) => isOnScreen(view));
      const page = parseDocument(browser?.html ?? '');
      const links = DomUtils.getElementsByTagName('a', page);

      return {
        url: browser?.history.at(-1),
        text: DomUtils.innerText(page),
        hasLink: (name: string | RegExp) => links.some((link) => isNamed(link, name)),
        /** Taps a link. The app may keep it from loading. */
        async followLink(name: string | RegExp) {
          const link = links.find((each) => isNamed(each, name));
          if (!browser || !link) throw new Error(`The web page has no link "${name}".`);
          const url = new URL(link.attribs.href ?? '', browser.history.at(-1)).href;
          if (await ask(browser, url)) await load(browser, [...browser.history, url]);
        },
      };
    },
  };
}
