import {
  CommonActions,
  DrawerActions,
  type NavigationAction,
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { forgetPress } from '../recentPress';
import { navigationRef } from './navigationService';
import { actionToReach, isAuctionPage, isStacked, isTab, stateShowing } from './places';
import type { Destination, RouteName } from './routes';

/**
 * Every way for a screen, or a part of one, to move the shopper. Only the screen in front can:
 * a second tap, or a response that comes after the shopper has moved on, does nothing.
 */
export function useNavigate() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();

  function move(action: NavigationAction) {
    if (navigation.isFocused()) navigation.dispatch(action);
  }

  const liesInOwnNavigator = (name: RouteName) => navigation.getState().routeNames.includes(name);

  const canBeStacked = (name: RouteName) =>
    isAuctionPage(name) ? liesInOwnNavigator(name) : !isTab(name);

  /** Opens one more page of this name, such as a search from a search. */
  function push(...[name, params]: Destination) {
    move(canBeStacked(name) ? StackActions.push(name, params) : actionToReach({ name, params }));
  }

  /**
   * Goes to a page, a tab or an auction page; returns to it if it is already in the stack. A product, a
   * list and the like open over all pages instead, and Back leads through each of them.
   */
  function navigate(...destination: Destination) {
    const [name, params] = destination;
    if (isStacked(name)) push(...destination);
    else move(actionToReach({ name, params }));
  }

  /** Opens a page in this one's stead, so that going back skips this one. */
  function replace(...[name, params]: Destination) {
    const isSibling = canBeStacked(name) && liesInOwnNavigator(name);
    move(isSibling ? StackActions.replace(name, params) : actionToReach({ name, params }));
  }

  /** Drops every open page and starts afresh at this one, with new tabs beneath it. */
  function reset(...[name, params]: Destination) {
    move(CommonActions.reset(stateShowing({ name, params })));
  }

  /** One step back, or to the tabs when nothing lies beneath. */
  function goBack() {
    if (navigation.canGoBack()) move(CommonActions.goBack());
    else reset('DrawerNavigation');
  }

  // Through the container, because the menu itself lies outside the drawer's own navigator.
  function closeDrawer() {
    if (navigation.isFocused()) navigationRef.dispatch(DrawerActions.closeDrawer());
  }

  /** A page that lies over the tabs has no menu beside it: it gives way to them. */
  function openDrawer() {
    if (!navigation.isFocused()) return;
    const frame = navigationRef
      .getRootState()
      ?.routes.find(({ name }) => name === 'DrawerNavigation');
    if (liesInOwnNavigator('DrawerNavigation')) navigate('DrawerNavigation');
    navigationRef.dispatch({ ...DrawerActions.openDrawer(), target: frame?.state?.key });
    forgetPress();
  }

  return {
    navigate,
    push,
    replace,
    reset,
    goBack,
    /** The menu closes by itself whenever the shopper is sent anywhere. */
    openDrawer,
    closeDrawer,
    /** Asked at the moment of the call, unlike `useIsFocused`. */
    isInFront: () => navigation.isFocused(),
  };
}
