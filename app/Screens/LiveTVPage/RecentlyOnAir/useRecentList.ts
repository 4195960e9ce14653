import { useEffect, useEffectEvent, useState } from 'react';
import type { Picks } from '@/features/onAir/picks';
import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { APPFirebaseEventNameKeys as Events } from '@/foundation/constants/analyticsNames';
import {
  recentlyOnAirFilterData,
  type RecentlyOnAirFilter,
} from '@/foundation/constants/recentlyOnAir';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { RecentlyOnAirItem } from '@/foundation/records/liveTv';
import { refusalOf } from '@/foundation/refusal';
import { TwentyFourHoursAction, TwentyFourItemsAction } from '@/state/actions/product';
import { useOnSignOut } from '@/state/listening';
import { useRequest } from '@/state/useRequest';
import { useWishlistChanges } from '@/state/useWishlist';
import { reloaded, showing, slotsOf, withPicks, type Listing } from './listing';

const LISTS = {
  last25Items: { action: TwentyFourItemsAction, event: Events.liveTVShopLast25ItemsButtonTapped },
  last24Hours: { action: TwentyFourHoursAction, event: Events.liveTVShop24HoursItemsButtonTapped },
};

type ListFamily = (typeof LISTS)[keyof typeof LISTS]['action']['family'];

const NO_ITEMS: RecentlyOnAirItem[] = [];
const NO_PICKS: Picks = {};

/** The selected filter and its list. `routeFilter` is selected at every focus and when it changes. */
export function useRecentList(routeFilter: RecentlyOnAirFilter | undefined) {
  const named = recentlyOnAirFilterData.find(({ id }) => id === routeFilter?.id);
  const [filter, setFilter] = useState(named ?? recentlyOnAirFilterData[0]);
  const [listing, setListing] = useState<Listing>();

  const { send, reset, pending, result, failure } = useRequest<ListFamily>(
    LISTS[filter.id].action,
    {
      onSuccess: ({ result: response }) => {
        const slots = refusalOf(response) ? undefined : slotsOf(response.data);
        if (slots) setListing((before) => reloaded(before, slots));
      },
    },
  );
  const reload = () => void send();
  const isSettled = !pending && (result ?? failure) !== undefined;

  function select(next: RecentlyOnAirFilter) {
    if (next === filter) return;
    reset();
    setListing(undefined);
    setFilter(next);
  }

  useEffect(() => void send(), [send, filter]);

  const followRoute = useEffectEvent(() => named && select(named));
  useEffect(() => followRoute(), [named]);

  useOnFocus(() => {
    if (named) select(named);
    else if (isSettled) reload();
  });

  useWishlistChanges(reload);
  useOnSignOut(reload);

  const reportFirstFilter = useEffectEvent(() => logCustomEvent(LISTS[filter.id].event));
  useEffect(() => void reportFirstFilter(), []);

  const phase = listing ? 'ready' : isSettled ? 'failed' : 'loading';
  return {
    phase,
    /** The items on show are about to be replaced, and their picks dropped. */
    isStale: phase === 'ready' && pending,
    reload,
    filter,
    chooseFilter: (entry: RecentlyOnAirFilter) => {
      logCustomEvent(LISTS[entry.id].event);
      select(entry);
    },
    slots: listing?.slots ?? [],
    position: listing?.position ?? 0,
    pickSlot: (position: number) => setListing((now) => now && showing(now.slots, position)),
    items: listing?.slots[listing.position]?.items ?? NO_ITEMS,
    picksOf: (item: RecentlyOnAirItem) => listing?.picks.get(item) ?? NO_PICKS,
    pick: (item: RecentlyOnAirItem, picks: Picks) =>
      setListing((now) => now && withPicks(now, item, picks)),
  } as const;
}
