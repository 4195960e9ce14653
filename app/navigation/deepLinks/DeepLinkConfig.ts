import {
  findFocusedRoute,
  type LinkingOptions,
  type ParamListBase,
} from '@react-navigation/native';
import { logCampaignDetailsEvent } from '@/foundation/analytics/firebaseEvents';
import { stateShowing } from '@/foundation/navigation/places';
import { LINK_PREFIXES, pathOf, readLink } from './readLink';

/** Where an address that reached the app leads. Reports its campaign, so ask once for each. */
export function followLink(address: string) {
  const link = readLink(pathOf(address) ?? '');
  if (link) void logCampaignDetailsEvent(link.campaign);
  return link?.place;
}

const PAGES_AT_ROOT = ['Home', 'DrawerNavigation', 'Walkthrough'];

/** What the container needs for a browser's address bar, and for its Back and Forward. */
export const DeepLinkConfig: LinkingOptions<ParamListBase> = {
  prefixes: LINK_PREFIXES,

  // Links come in through `useEntrances`, which can hold one back while the update prompt shows.
  getInitialURL: () => null,
  subscribe: () => undefined,

  getStateFromPath: (path) => stateShowing(readLink(path)?.place ?? { name: 'DrawerNavigation' }),

  // Never the parameters: they hold reset tokens, e-mail addresses and card details.
  getPathFromState(state) {
    const name = findFocusedRoute(state)?.name ?? 'Home';
    return PAGES_AT_ROOT.includes(name) ? '/' : `/${encodeURIComponent(name)}`;
  },
};
