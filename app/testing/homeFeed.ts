import { screen } from '@testing-library/react-native';
import { renderApp } from './openApp';
import { type OpenedShop, openShop, until } from './openShop';

export const HOME = '/api/v1/home';

type Options = Parameters<typeof openShop>[0] & { prepare?: (opened: OpenedShop) => unknown };

/** The app on a home feed of just these sections, with all that they ask for answered. */
export async function openFeed(sections: object[], { prepare, ...options }: Options = {}) {
  const opened = await openShop(options);
  const data = sections.map((section, position) => ({ position, ...section }));
  opened.shop.stubCall({ path: HOME, data });
  await prepare?.(opened);
  await renderApp(opened);
  await until('the feed', () => screen.queryByTestId('home-feed') !== null);
  await opened.networkIdle();
  return opened;
}
