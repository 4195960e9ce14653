import type { InitialState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { navigationRef } from '@/foundation/navigation/navigationService';
import { actionToReach, type FirstPage, stateShowing } from '@/foundation/navigation/places';
import type { Place } from '@/foundation/navigation/routes';
import { getLaunchingLink, onIncomingLink } from '@/platform/incomingLinks';
import {
  type ChosenQuickAction,
  installQuickActions,
  launchingQuickAction,
  onQuickAction,
} from '@/platform/quickActions';
import { followLink } from './deepLinks/DeepLinkConfig';
import { routeOfShortcut, ShortCutLoginData } from './quickActions';

/**
 * The ways into the app from outside: links and the shortcuts on its icon. One that comes while
 * the routes do not stand, at the start or behind the update prompt, is what they start with.
 */
export function useEntrances(firstPage: FirstPage) {
  const [isLaunchKnown, setIsLaunchKnown] = useState(false);
  const [cameByShortcut, setCameByShortcut] = useState(false);
  const [waitingState, setWaitingState] = useState<InitialState>();

  function enter(place: Place, beneath?: FirstPage) {
    if (navigationRef.isReady()) navigationRef.dispatch(actionToReach(place));
    else setWaitingState(stateShowing(place, beneath));
  }

  const enterByLink = useEffectEvent((address?: string) => {
    const place = address && followLink(address);
    if (place) enter(place);
  });

  const enterByShortcut = useEffectEvent((action?: ChosenQuickAction) => {
    const name = action && routeOfShortcut(action);
    if (!name) return;
    setCameByShortcut(true);
    enter({ name }, firstPage);
  });

  useEffect(() => {
    installQuickActions(ShortCutLoginData);
    void getLaunchingLink().then((address) => {
      enterByLink(address);
      enterByShortcut(launchingQuickAction());
      setIsLaunchKnown(true);
    });

    const stops = [
      onIncomingLink((address) => enterByLink(address)),
      onQuickAction((action) => enterByShortcut(action)),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);

  return {
    isLaunchKnown,
    cameByShortcut,
    waitingState,
    forgetWaitingState: () => setWaitingState(undefined),
  };
}
