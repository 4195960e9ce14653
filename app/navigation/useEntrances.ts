import { useEffect, useEffectEvent, useState } from 'react';
import { logCampaignDetailsEvent } from '@/foundation/analytics/firebaseEvents';
import { navigationRef } from '@/foundation/navigation/navigationService';
import {
  actionToReach,
  actionToStack,
  outsideTabs,
  stateShowing,
} from '@/foundation/navigation/places';
import type { Place } from '@/foundation/navigation/routes';
import { getLaunchingLink, onIncomingLink } from '@/platform/incomingLinks';
import {
  type ChosenQuickAction,
  installQuickActions,
  launchingQuickAction,
  onQuickAction,
} from '@/platform/quickActions';
import { DeepLinkConfig } from './deepLinks/DeepLinkConfig';
import { type Link, pathOf, readLink } from './deepLinks/readLink';
import { routeOfShortcut, ShortCutLoginData } from './quickActions';

export type Entrances = ReturnType<typeof useEntrances>;

/** A shortcut belongs to no campaign. */
type Entrance = Partial<Link>;

const { getPathFromState: addressOf } = DeepLinkConfig;

function isOnShow(place: Place) {
  const state = navigationRef.getRootState();
  return state && addressOf?.(state) === addressOf?.(stateShowing(place));
}

/** Leaves the open pages as they are, wherever possible. */
function open(place: Place) {
  const coversTabs = (navigationRef.getRootState()?.index ?? 0) > 0;
  const page = coversTabs ? outsideTabs(place) : place;
  navigationRef.dispatch(isOnShow(page) ? actionToReach(page) : actionToStack(page));
}

function reportCampaign({ campaign }: Entrance) {
  if (campaign) void logCampaignDetailsEvent(campaign);
}

/**
 * The ways into the app from outside: links and the shortcuts on its icon. One that comes while
 * the routes do not stand, behind the splash or the update prompt, is what they start with.
 */
export function useEntrances() {
  const [isLaunchKnown, setIsLaunchKnown] = useState(false);
  const [cameByShortcut, setCameByShortcut] = useState(false);
  const [waiting, setWaiting] = useState<Entrance>();

  function enter(entrance: Entrance) {
    if (!navigationRef.isReady()) return setWaiting(entrance);
    if (entrance.place) open(entrance.place);
    reportCampaign(entrance);
  }

  const enterByLink = useEffectEvent((address?: string) => {
    const link = address && readLink(pathOf(address) ?? '');
    if (link) enter(link);
  });

  const enterByShortcut = useEffectEvent((action?: ChosenQuickAction) => {
    const name = action && routeOfShortcut(action);
    if (!name) return;
    setCameByShortcut(true);
    enter({ place: { name } });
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
    waitingPlace: waiting?.place,
    /** To be called once the routes stand, at the place that waited. */
    noteOpening() {
      if (waiting) reportCampaign(waiting);
      setWaiting(undefined);
    },
  };
}
