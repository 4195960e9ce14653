import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { LoginParams } from '@/foundation/navigation/params/signIn';
import type { Destination } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useAuth } from '@/state/signInFlag';

export const isLoginRoute = (name?: string) => name === 'Login' || name === 'LoginPage';

/** Those on the way to an account, to which nobody returns. */
const isSignInRoute = (name: string) =>
  isLoginRoute(name) || name === 'Register' || name === 'Walkthrough';

/** Leaves the sign-in pages for good: no way back from the next page leads through them. */
export function useLeaving() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { navigate, reset, isInFront } = useNavigate();

  /** Of the sign-in page, which the registration may cover. */
  function loginParams(): LoginParams {
    const { routes } = navigation.getState();
    return routes.findLast(({ name }) => isLoginRoute(name))?.params ?? {};
  }

  function openInstead(...next: Destination) {
    if (!isInFront()) return;
    const state = navigation.getState();
    const others = state.routes.filter((route) => !isSignInRoute(route.name));
    if (others.length === 0) return reset(...next);
    const [name, params] = next;
    if (others.some((route) => route.name === name)) return navigate(...next);
    const routes = [...others, { name, params }];
    navigation.dispatch(CommonActions.reset({ ...state, routes, index: others.length }));
  }

  /** Signed in or not, back to where the guest came from, which is as it was. */
  function leave() {
    if (!isInFront()) return;
    const { routes, index } = navigation.getState();
    const beneath = routes.findLastIndex(({ name }) => !isSignInRoute(name));
    if (beneath < 0) return reset('DrawerNavigation');
    // A reload leaves no cart under the sign-in page.
    const hasLostCart = routes[beneath]?.name === 'DrawerNavigation' && loginParams().guestFromCart;
    if (hasLostCart) openInstead('Cart');
    else navigation.dispatch(StackActions.pop(index - beneath));
  }

  function goOn() {
    const { clickIcon, awaited } = loginParams();
    if (clickIcon === 'fromWishlist') openInstead('Wishlist');
    else if (awaited) openInstead(...([awaited.name, awaited.params] as Destination));
    else leave();
  }

  return { leave, goOn, openInstead };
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
