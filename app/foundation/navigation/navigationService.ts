import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { actionToReach } from './places';
import type { Destination, Place, RootRoutes } from './routes';

export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Moves the shopper from outside a screen; screens have `useNavigate`.
 * A call made before the routes stand is dropped.
 */
export const navigationService = {
  navigate(...[name, params]: Destination) {
    if (navigationRef.isReady()) navigationRef.dispatch(actionToReach({ name, params }));
  },

  /** Opens a page and removes `finished` from the stack, so that nothing leads back to it. */
  supersede(finished: keyof RootRoutes, { name, params }: Place<keyof RootRoutes>) {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    if (!state) return;
    const others = state.routes.filter((route) => route.name !== finished && route.name !== name);
    navigationRef.resetRoot({
      ...state,
      routes: [...others, { name, params } as (typeof others)[number]],
      index: others.length,
    });
  },

  goBack() {
    if (navigationRef.isReady()) navigationRef.goBack();
  },

  reset(routes: Place<keyof RootRoutes>[] = [], index = 0) {
    if (navigationRef.isReady()) navigationRef.reset({ routes, index });
  },
};
