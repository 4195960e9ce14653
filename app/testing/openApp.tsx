import { act, render, screen } from '@testing-library/react-native';
import { navigationRef, navigationService } from '@/foundation/navigation/navigationService';
import type { Destination } from '@/foundation/navigation/routes';
import { setIsWalkthrough } from '@/foundation/storage/accessors';
import { AppRoot } from '@/navigation/AppRoot';
import { type OpenedShop, openShop, until } from './openShop';

type Options = Parameters<typeof openShop>[0] & { at?: Destination };

/**
 * The whole app on a fresh shop, past the walkthrough, showing `at` with the tabs beneath it.
 * The page is there when this resolves; its requests may still be under way.
 */
export async function openApp({ at, ...shopOptions }: Options = {}) {
  const opened = await openShop(shopOptions);
  await renderApp(opened, at);
  return opened;
}

/** The second half of `openApp`, for a test that first prepares the shop or the phone. */
export async function renderApp({ store }: OpenedShop, at?: Destination) {
  await setIsWalkthrough(true);
  await render(<AppRoot store={store} startAt={at && { name: at[0], params: at[1] }} />);
  await until('the first page', () => hasStarted() && screen.queryByTestId('busy-page') === null);
}

/** The update prompt and the maintenance page show without the routes. */
const hasStarted = () => navigationRef.isReady() || screen.queryByRole('heading') !== null;

// Navigators and requests keep their own time, so the app also draws between a test's steps.
const { error } = console;
console.error = (...words) => {
  if (!String(words[0]).includes('was not wrapped in act')) error(...words);
};

/** The page in front, at whatever depth: a tab or an auction page counts by its own name. */
export function currentRoute() {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  return { name: route?.name, params: route?.params ?? {} };
}

/** The names in the root stack, from the bottom up. */
export const openPages = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

/** Opens a page as some other screen would. */
export async function goTo(...destination: Destination) {
  await act(async () => navigationService.navigate(...destination));
}
