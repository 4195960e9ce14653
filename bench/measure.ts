import type { Page } from '@playwright/test';
import type { OpenApp } from '../e2e/support/openApp.ts';
import type { Control } from '../shop/control/createControl.ts';

/** A fresh phone and a fresh shop. */
export interface Phone {
  page: Page;
  shop: Control;
  openApp: OpenApp;
  /** Opens `barePages/<name>.html` with a guest's session. */
  openBarePage: (name: string) => Promise<void>;
  /** Slows the processor down to a phone's. Until then it runs at normal speed. */
  slowDown: () => Promise<void>;
}

/** Figures by their name, which ends in their unit. */
export type Readings<Name extends string = string> = Record<Name, number>;

/** What a file in `measures/` exports as `measure`: the same thing, done twice. */
export interface Measure<Name extends string = string> {
  title: string;
  /** Default: 3. */
  rounds?: number;
  app: (phone: Phone) => Promise<Readings<Name>>;
  bare: (phone: Phone) => Promise<Readings<Name>>;
  /** Judged on the medians. Wall time has none: it varies too much from run to run. */
  aim?: { text: string; isMet: (app: Readings<Name>, bare: Readings<Name>) => boolean };
}
