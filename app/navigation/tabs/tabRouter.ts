import type {
  NavigationAction,
  ParamListBase,
  Router,
  TabNavigationState,
} from '@react-navigation/native';
import { newUuid } from '@/platform/uuid';
import { menuFirst } from './menuFirst';

type Tabs = TabNavigationState<ParamListBase>;

const showsAuctions = ({ routes, index }: Tabs) => routes[index]?.name === 'Auctions';

// Under a new key it is a tab that was never opened: no screens, no stack, no parameters.
const withNewAuctionsTab = (tabs: Tabs): Tabs => ({
  ...tabs,
  routes: tabs.routes.map((tab) =>
    tab.name === 'Auctions' ? { name: tab.name, key: `${tab.name}-${newUuid()}` } : tab,
  ),
});

/** Choosing another tab ends the auction stack. A page that covers the tabs does not. */
export function endingAuctionsOnLeaving<Action extends NavigationAction>(
  router: Router<Tabs, Action>,
): Partial<Router<Tabs, Action>> {
  return {
    getStateForAction(tabs, action, options) {
      const next = menuFirst(router).getStateForAction(tabs, action, options);
      const isLeaving = next?.stale === false && showsAuctions(tabs) && !showsAuctions(next);
      return isLeaving ? withNewAuctionsTab(next) : next;
    },
  };
}
