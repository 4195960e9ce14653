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

  goBack() {
    if (navigationRef.isReady()) navigationRef.goBack();
  },

  reset(routes: Place<keyof RootRoutes>[] = [], index = 0) {
    if (navigationRef.isReady()) navigationRef.reset({ routes, index });
  },
};
