import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { isTab } from '@/foundation/navigation/places';
import type { Destination, RouteName } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { getWishlistPage } from '@/foundation/storage/accessors';
import { useAuth } from '@/state/signInFlag';
import { type Visit, wayOut } from './waysOut';

export type Way = Destination | 'back';

export const isLoginRoute = (name?: string) => name === 'Login' || name === 'LoginPage';

/** Those on the way to an account, to which nobody returns. */
const isSignInRoute = (name: string) =>
  isLoginRoute(name) || name === 'Register' || name === 'Walkthrough';

/** A guest sent by one of these goes on to the same page by another name: it must not stand twice. */
const TWINS: Record<string, RouteName | undefined> = {
  AuctionCart: 'Cart',
  AuctionWatchListPage: 'ZAAuctionsWatchListPage',
  BidHistoryPage: 'ZAAuctionsBidHistoryPage',
};

/** Leaves the sign-in pages for good: no way back from the next page leads through them. */
export function useLeaving() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { navigate, reset, isInFront } = useNavigate();

  function leave(way: Way) {
    const state = navigation.getState();
    if (way === 'back') {
      const beneath = state.routes.findLastIndex((route) => !isSignInRoute(route.name));
      if (beneath < 0) reset('DrawerNavigation');
      else if (isInFront()) navigation.dispatch(StackActions.pop(state.index - beneath));
      return;
    }

    const [name, params] = way;
    const isOpen = (page: string) => state.routes.some((route) => route.name === page);
    if (!isOpen('DrawerNavigation')) return reset(...way);
    if (isOpen(name) || isTab(name)) return navigate(...way);

    const others = state.routes.filter(
      (route) => !isSignInRoute(route.name) && TWINS[route.name] !== name,
    );
    const routes = [...others, { name, params }];
    if (isInFront())
      navigation.dispatch(CommonActions.reset({ ...state, routes, index: others.length }));
  }

  /** Who sent the guest to the sign-in page, which the registration may cover. */
  function openVisit(): Visit {
    const { routes } = navigation.getState();
    const login = routes.findLastIndex((route) => isLoginRoute(route.name));
    return {
      ...routes[login]?.params,
      beneath: routes[login - 1]?.name,
      isOverCheckout: routes.slice(0, login).some(({ name }) => name === 'PaymentOrder'),
    };
  }

  /** Takes a new customer on to what the guest had been about to do. */
  async function goOn() {
    const awaitsWishlist = (await getWishlistPage()) === 'fromWishlist';
    leave(wayOut('signedIn', { ...openVisit(), awaitsWishlist }));
  }

  const decline = () => leave(wayOut('declined', openVisit()));

  return { leave, goOn, decline };
}

/** These pages are for guests: a customer is sent on, whether just signed in or all along. */
export function useOnceSignedIn(isBusy: boolean, goOn: () => unknown) {
  const { isLoggedIn } = useAuth();
  const isDue = useIsFocused() && isLoggedIn && !isBusy;
  const onDue = useEffectEvent(goOn);

  useEffect(() => {
    if (isDue) onDue();
  }, [isDue]);
}
