/*
 * What a journey can use on every system: the words that Playwright's pages and the phones share.
 * The rest of Playwright's needs the browser, and `inBrowser` or `onlyInBrowser` to say so.
 */
import { test, type Page as BrowserPage } from '@playwright/test';
import type { Phone } from '../../phones/support/phone.ts';

export type { BrowserPage };
export type Role = Parameters<BrowserPage['getByRole']>[0];
export type Words = string | RegExp;

export interface RoleOptions {
  name?: Words;
  exact?: boolean;
  selected?: boolean;
  checked?: boolean;
}

export interface Finder<Found = Locator> {
  getByRole(role: Role, options?: RoleOptions): Found;
  getByText(text: Words, options?: { exact?: boolean }): Found;
  getByLabel(text: Words, options?: { exact?: boolean }): Found;
  getByTestId(id: string): Found;
}

interface Point {
  x: number;
  y: number;
}

export interface LocatorFilter {
  visible?: boolean;
  has?: Locator;
  hasText?: Words;
}

export interface Locator extends Finder {
  filter(options?: LocatorFilter): Locator;
  and(other: Locator): Locator;
  or(other: Locator): Locator;
  first(): Locator;
  last(): Locator;
  nth(index: number): Locator;
  all(): Promise<Locator[]>;
  count(): Promise<number>;
  innerText(): Promise<string>;
  ariaSnapshot(): Promise<string>;
  /** Phones have no layout: there, each control lies at a place of its own, far from the others. */
  boundingBox(options?: {
    timeout?: number;
  }): Promise<{ x: number; y: number; width: number; height: number } | null>;
  /** `trial` only waits until it can be pressed. */
  click(options?: { trial?: boolean; position?: Point }): Promise<void>;
  fill(text: string): Promise<void>;
  pressSequentially(text: string): Promise<void>;
  focus(): Promise<void>;
  hover(): Promise<void>;
  scrollIntoViewIfNeeded(options?: { timeout?: number }): Promise<void>;
  press(key: 'Enter'): Promise<void>;
  page(): Page;
}

export interface Page extends Finder {
  goto(address: string): Promise<unknown>;
  reload(): Promise<unknown>;
  /** On iOS, which has no key for it, by the page's own button. */
  goBack(): Promise<unknown>;
  clock: {
    install(): Promise<void>;
    runFor(duration: number | string): Promise<void>;
    fastForward(duration: number | string): Promise<void>;
    resume(): Promise<void>;
  };
  touchscreen: { tap(x: number, y: number): Promise<void> };
  mouse: { wheel(x: number, y: number): Promise<void> };
  keyboard: { press(key: 'Enter'): Promise<void> };
  /** Everything that the page holds, hidden parts included. */
  content(): Promise<string>;
  /** The device, unless the journey runs in the browser. */
  phone?: Phone;
}

/** `if (inBrowser(page))` marks a step that only a browser can do. */
export const inBrowser = (page: Page): page is BrowserPage => !page.phone;

/** What follows in the journey needs the browser: on a phone, it ends here. */
export function onlyInBrowser(page: Page): asserts page is BrowserPage {
  test.skip(!inBrowser(page), 'needs the browser');
}
