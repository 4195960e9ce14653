import { expect as baseExpect, test as base } from '@playwright/test';
import { storedVisit, type OpenApp } from '../../e2e/support/openApp.ts';
import type { Shop } from '../../shop/createShop.ts';
import { stillShop } from '../../shop/testing/visit.ts';
import type { System } from '../native/device.ts';
import type { Control } from './controls.ts';
import { createPhone, type Phone } from './phone.ts';

/** Lets the phone's time pass until the control is visible or hidden, as Playwright does. */
async function expectVisible(control: Control, isExpected: boolean) {
  await control.waitUntil(() => control.isVisible() === isExpected);
  return { pass: control.isVisible(), message: () => `${control}` };
}

export const expect = baseExpect.extend({
  toBeVisible: (control: Control) => expectVisible(control, true),
  async toBeHidden(control: Control) {
    const { pass, message } = await expectVisible(control, false);
    return { pass: !pass, message };
  },
});

export interface WalkOptions {
  system: System;
}

interface WalkFixtures extends WalkOptions {
  wholeShop: Shop;
  /** Controls and inspects the fresh shop of this walk. */
  shop: Shop['control'];
  phone: Phone;
  /** `openApp('/cart', { as: 'complete' })`: past the walkthrough, by a link. */
  openApp: OpenApp;
}

export const test = base.extend<WalkFixtures>({
  system: ['android', { option: true }],
  wholeShop: ({}, use) => use(stillShop()),
  shop: ({ wholeShop }, use) => use(wholeShop.control),

  phone: async ({ system, wholeShop }, use) => {
    const phone = await createPhone(system, wholeShop);
    await use(phone);
    phone.close();
    expect([...phone.faults]).toEqual([]);
  },

  openApp: ({ phone, shop }, use) =>
    use((address, { as } = {}) => {
      for (const [key, text] of Object.entries(storedVisit(shop, as))) phone.stored.set(key, text);
      return phone.open(address && `marvixrn:/${address}`);
    }),
});
