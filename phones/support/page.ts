/* A phone in the place of a browser's page. */
import { callOnPhone } from '../../e2e/support/insideApp.ts';
import type { Page } from '../../e2e/support/page.ts';
import { MINUTE, SECOND } from '../../shop/core/clock.ts';
import { Control } from './controls.ts';
import { createHand } from './hand.ts';
import { allTexts } from './look.ts';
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

export function createPage(phone: Phone): Page {
  const { system, views, wait } = phone;
  const pass = (duration: number | string) => wait(millisecondsOf(duration));
  const hand = createHand(phone, () => page);
  const screen = new Control(hand, 'screen', views.roots);

  const page: Page = Object.assign(screen, {
    phone,
    goto: (address: string) => phone.open(address === '/' ? undefined : `marvixrn:/${address}`),
    reload: () => page.goto(addressOf(phone)),
    async goBack() {
      if (system === 'android') return phone.pressBackKey();
      const back = screen.getByRole('button', { name: 'Back', exact: true });
      if (await back.count()) await back.click();
    },
    content: async () => allTexts(views.roots()),
    clock: {
      install: async () => {},
      runFor: (duration: number | string) => hand.pause(millisecondsOf(duration)),
      fastForward: pass,
      resume: async () => {},
    },
    touchscreen: { tap: hand.tap },
    mouse: { wheel: (_x: number, y: number) => hand.scroll(y) },
    keyboard: {
      async press() {
        views.fields.submit();
        await wait(SECOND);
      },
    },
  });
  return page;
}
