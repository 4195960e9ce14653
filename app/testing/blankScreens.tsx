/*
 * The real routes with nothing on them, for parts that are the same on every screen:
 * jest.mock('@/navigation/routes/screens', () => jest.requireActual('@/testing/blankScreens').screens);
 */
import type { ReactNode } from 'react';
import type * as Screens from '@/navigation/routes/screens';

type Contents = Partial<Record<keyof typeof Screens, ReactNode>>;

let contents: Contents = {};

/** What the named screens show from now on. All others are blank. */
export function putOnScreens(given: Contents) {
  contents = given;
}

export const screens = new Proxy(
  {},
  { get: (_, name) => () => contents[name as keyof Contents] ?? null },
);
