/* A phone in the place of a browser's page. */
import { callOnPhone } from '../../e2e/support/insideApp.ts';
import type { Page } from '../../e2e/support/page.ts';
import { MINUTE, SECOND } from '../../shop/core/clock.ts';
import type { View } from '../native/views.ts';
import { allTexts, Control, touch } from './controls.ts';
import type { Phone } from './phone.ts';

/** What a browser's address bar would show. */
export function addressOf(phone: Phone): string {
  const state = callOnPhone(phone, { owner: 'value', method: 'getRootState' });
  const linking = { owner: 'linking', method: 'getPathFromState', args: [state] };
  return (state && callOnPhone(phone, linking)) ?? '/';
}

/** As Playwright's clock takes it: in milliseconds, or like "11:00". */
const millisecondsOf = (duration: number | string) =>
  typeof duration === 'number'
    ? duration
    : duration.split(':').reduce((sum, part) => sum * (MINUTE / SECOND) + Number(part), 0) * SECOND;

/** The page on top of those that a native stack holds. */
const topScreen = (views: View[]): View | undefined =>
  views
    .map(({ name, children }) =>
      name === 'RNSScreenStack' && children.length > 1 ? children.at(-1) : topScreen(children),
    )
    .find((screen) => !!screen);

export function createPage(phone: Phone): Page {
  const { system, views, wait } = phone;
  const pass = (duration: number | string) => wait(millisecondsOf(duration));
  const screen = new Control(phone, () => page, 'screen', views.roots);

  const page: Page = Object.assign(screen, {
    phone,
    goto: (address: string) => phone.open(address === '/' ? undefined : `marvixrn:/${address}`),
    reload: () => page.goto(addressOf(phone)),
    async goBack() {
      if (system === 'android') return phone.pressBackKey();
      const top = topScreen(views.roots());
      if (!top) throw new Error(`iOS has no way back from here: ${screen}`);
      views.send(top, 'topDismissed', { dismissCount: 1 });
      await wait(SECOND);
    },
    content: async () => allTexts(views.roots()),
    clock: { install: async () => {}, runFor: pass, fastForward: pass, resume: async () => {} },
    touchscreen: { tap: (x: number) => touch(phone, x) },
    keyboard: {
      async press() {
        views.fields.submit();
        await wait(SECOND);
      },
    },
  });
  return page;
}
