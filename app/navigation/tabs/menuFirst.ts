import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { navigationRef } from '@/foundation/navigation/navigationService';

function isMenuOpen() {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  const history = root?.routes[root.index]?.state?.history ?? [];
  return history.some((entry) => Object(entry).type === 'drawer');
}

/**
 * For the navigators beneath the menu. A step back, such as the browser's, is offered to the
 * innermost navigator first: while the menu is open they pass it on, so that it closes the menu.
 */
export function menuFirst<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Pick<Router<State, Action>, 'getStateForAction'> {
  return {
    getStateForAction: (state, action, options) =>
      action.type === 'GO_BACK' && isMenuOpen()
        ? null
        : router.getStateForAction(state, action, options),
  };
}
