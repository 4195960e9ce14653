/* The fixtures of the journeys, on a phone. */
import { expect as playwrightExpect, test as base, type TestType } from '@playwright/test';
import { appOpener, type OpenApp } from '../../e2e/support/openApp.ts';
import type { BrowserPage, Locator, Page, Words } from '../../e2e/support/page.ts';
import type { Shop } from '../../shop/createShop.ts';
import type { ShopOptions } from '../../shop/model/state.ts';
import { stillShop } from '../../shop/testing/visit.ts';
import type { System } from '../native/device.ts';
import type { Control } from './controls.ts';
import { matches } from './look.ts';
import { addressOf, createPage } from './page.ts';
import { createPhone, type Phone } from './phone.ts';

export interface PhoneOptions {
  system: System;
}

interface PhoneFixtures extends PhoneOptions {
  shopOptions: ShopOptions;
  wholeShop: Shop;
  shop: Shop['control'];
  phone: Phone;
  openApp: OpenApp;
}

const GLANCE = 100;

/** The phone of the running journey. Its time passes while the journey waits for something. */
let inHand: Phone | undefined;

const phoneTest = base.extend<PhoneFixtures>({
  system: ['android', { option: true }],
  shopOptions: [{}, { option: true }],
  wholeShop: ({ shopOptions }, use) => use(stillShop(shopOptions)),
  shop: ({ wholeShop }, use) => use(wholeShop.control),

  phone: async ({ system, wholeShop }, use) => {
    const phone = await createPhone(system, wholeShop);
    inHand = phone;
    await use(phone);
    phone.close();
    playwrightExpect([...phone.faults]).toEqual([]);
  },

  // This keeps Playwright from starting a browser. Journeys see only what both pages have.
  page: ({ phone }, use) => use(createPage(phone) as Page as BrowserPage),

  openApp: ({ page, shop }, use) => use(appOpener(page, shop)),
});

export const test = phoneTest as unknown as TestType<PhoneFixtures & { page: Page }, object>;

type Look = ReturnType<Control['look']>;
type Patience = { timeout?: number; ratio?: number };

/** A matcher that lets the phone's time pass until it holds, as Playwright's own do in the browser. */
const matcher = <Wanted extends unknown[]>(holds: (look: Look, ...wanted: Wanted) => boolean) =>
  async function (this: { isNot: boolean }, locator: Locator, ...wanted: Wanted) {
    const control = locator as Control;
    const isMet = () => holds(control.look(), ...wanted);
    const { timeout } = Object(wanted.at(-1)) as Patience;
    await control.waitUntil(() => isMet() !== this.isNot, timeout);
    const found = JSON.stringify(control.look());
    return {
      pass: isMet(),
      message: () => `Wanted ${wanted.join()}, found ${found} as ${control}`,
    };
  };

const isShown = matcher<[Patience?]>((look) => look.length > 0);

const says = (isWhole: boolean) =>
  matcher((look, wanted: Words | Words[]) => {
    const agrees = (text = '', words: Words = '') => matches(text, words, isWhole);
    if (!Array.isArray(wanted)) return look.length === 1 && agrees(look[0]?.text, wanted);
    return wanted.length === look.length && look.every(({ text }, at) => agrees(text, wanted[at]));
  });

const one = (holds: (look: Look[number], wanted?: Words) => boolean) =>
  matcher((look, wanted?: Words) => look.length === 1 && look.every((each) => holds(each, wanted)));

const phoneExpect = playwrightExpect.extend({
  toBeVisible: isShown,
  toBeAttached: isShown,
  // There is no layout: whatever shows is in view.
  toBeInViewport: isShown,
  toBeHidden: matcher<[Patience?]>((look) => look.length === 0),
  toHaveCount: matcher((look, count: number) => look.length === count),
  toBeEnabled: one(({ isEnabled }) => isEnabled),
  toBeDisabled: one(({ isEnabled }) => !isEnabled),
  toBeChecked: one(({ isChecked }) => isChecked),
  toBeEditable: one(({ isEnabled }) => isEnabled),
  toBeFocused: one(({ isFocused }) => isFocused),
  toHaveValue: one(({ value }, wanted = '') => matches(value, wanted, true)),
  toHaveAccessibleName: one(({ name }, wanted = '') => matches(name, wanted, true)),
  toHaveText: says(true),
  toContainText: says(false),

  async toHaveURL(page: Page, wanted: Words) {
    const phone = page.phone!;
    const isThere = () => matches(addressOf(phone), wanted, true);
    for (let glance = 0; glance < 200 && isThere() === this.isNot; glance += 1) {
      await phone.wait(GLANCE);
    }
    return { pass: isThere(), message: () => `Wanted ${wanted}, found ${addressOf(phone)}` };
  },
});

/** Looks again and again, while the phone's time passes. */
function whilePhoneRuns<Result>(look: () => Result) {
  return async () => {
    await inHand?.wait(GLANCE);
    return look();
  };
}

/** In real time, of which a busy machine may take a lot. */
const OFTEN = { intervals: [0], timeout: 60_000 };

type Expect = typeof phoneExpect;

export const expect: Expect = Object.assign(
  ((value: unknown, message?: string) =>
    typeof value === 'function'
      ? { toPass: () => playwrightExpect(whilePhoneRuns(value as () => unknown)).toPass(OFTEN) }
      : phoneExpect(value, message)) as Expect,
  phoneExpect,
  {
    poll: (look: () => unknown) => playwrightExpect.poll(whilePhoneRuns(look), OFTEN),
  },
);
