/*
 * Keeps one of the two recently-on-air lists loaded for the selected filter, along with the picked
 * slot and each card's picks. Selecting a filter clears the old listing, and an effect then sends
 * that filter's request; `receive` turns the outcome into slots and merges them into the state.
 * Wake-ups, wishlist changes and sign-out go through the same `reload`, which leaves the present
 * listing up until a new one arrives. Each state update works on the latest state, so an answer
 * for a filter that is no longer selected is discarded.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { Picks } from '@/features/onAir/picks';
import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { APPFirebaseEventNameKeys as Events } from '@/foundation/constants/analyticsNames';
import {
  recentlyOnAirFilterData,
  type RecentlyOnAirFilter,
} from '@/foundation/constants/recentlyOnAir';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { RecentlyOnAirItem } from '@/foundation/records/liveTv';
import { asText } from '@/foundation/text';
import { TwentyFourHoursAction, TwentyFourItemsAction } from '@/state/actions/product';
import { useOnSignOut } from '@/state/listening';
import type { Outcome } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { useWishlistChanges } from '@/state/useWishlist';
import { stillOffered } from './cardRules';
import { newestOf, reloaded, slotsOf, type Listing } from './listing';

/**
 * Keyed by filter id, so a filter picks both the request to send and the event to log.
 */
const LISTS = {
  last25Items: { action: TwentyFourItemsAction, event: Events.liveTVShopLast25ItemsButtonTapped },
  last24Hours: { action: TwentyFourHoursAction, event: Events.liveTVShop24HoursItemsButtonTapped },
};

type ListFamily = (typeof LISTS)[keyof typeof LISTS]['action']['family'];

/**
 * One shared array, so `items` keeps its identity between renders while no slot is there to show.
 */
const NO_ITEMS: RecentlyOnAirItem[] = [];

interface Selected {
  filter: RecentlyOnAirFilter;
  listing?: Listing;
  hasFailed?: boolean;
}

export interface RecentListOptions {
  /** Selected at every focus and when it changes. */
  routeFilter: RecentlyOnAirFilter | undefined;
  /** For a list without a slot picker, which always moves on to the newest show. */
  newestOnly?: boolean;
}

/** The selected filter and its list. */
export function useRecentList({ routeFilter, newestOnly }: RecentListOptions) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // Looked up by id, so that the `===` comparisons below work on the constant's own entry even if
  // the param is a copy.
  const named = recentlyOnAirFilterData.find(({ id }) => id === routeFilter?.id);
  const [{ filter, listing, hasFailed }, setSelected] = useState<Selected>({
    filter: named ?? recentlyOnAirFilterData[0],
  });
  /** By stock code, because a reload brings new records, and a recycled row another item. */
  const [picks, setPicks] = useState<ReadonlyMap<string, Picks>>(new Map());
  const { send, reset, pending } = useRequest<ListFamily>(LISTS[filter.id].action, {
    // A failed load shows in place of the list. A reload fails silently.
    onFailure() {},
  });
  // A listing outranks a failure, so a failed reload leaves the old list in place. After a failed
  // first load, a new request turns "failed" back into "loading".
  const phase = listing ? 'ready' : hasFailed && !pending ? 'failed' : 'loading';

  // A new filter drops the listing and the failure mark together. For the filter already selected
  // the same state object is returned, which keeps its list.
  const select = (next: RecentlyOnAirFilter) =>
    setSelected((now) => (now.filter === next ? now : { filter: next }));

  function receive(outcome: Outcome<ListFamily>) {
    if (outcome.kind === 'dropped') return;
    const slots = outcome.kind === 'success' ? slotsOf(outcome.result.data) : undefined;
    setSelected((now) => {
      // `filter` is the one the request was sent for. Without this check a late answer would fill
      // the other filter's list.
      if (now.filter !== filter) return now;
      return slots
        ? { filter, listing: reloaded(now.listing, newestOnly ? newestOf(slots) : slots) }
        : { ...now, hasFailed: true };
    });
  }

  const reload = () => void send().then(receive);

  // An effect event sees the latest `reload` without being a dependency, so the effect below loads
  // on mount and on a filter change, not at every render.
  const load = useEffectEvent(reload);
  useEffect(() => {
    load();
    return reset;
  }, [filter, reset]);

  const [followed, setFollowed] = useState(named);
  // Follows a changed route filter during the render, before the old list is drawn again.
  // `followed` is set first, so the condition is false in the next pass and the rendering ends.
  if (named !== followed) {
    setFollowed(named);
    if (named) select(named);
  }

  useOnFocus(() => {
    if (named) select(named);
    else if (phase !== 'loading') reload();
  });

  useOnWake(reload);
  useWishlistChanges(reload);
  useOnSignOut(reload);

  // Logs the filter the page opens with, while `chooseFilter` logs the later ones.
  const reportFirstFilter = useEffectEvent(() => logCustomEvent(LISTS[filter.id].event));
  useEffect(() => void reportFirstFilter(), []);

  return {
    phase,
    reload,
    filter,
    chooseFilter: (entry: RecentlyOnAirFilter) => {
      logCustomEvent(LISTS[entry.id].event);
      select(entry);
      // So that coming back to this page shows the same list.
      navigation.setParams({ filter: entry });
    },
    slots: listing?.slots ?? [],
    position: listing?.position ?? 0,
    pickSlot: (position: number) =>
      setSelected((now) => ({ ...now, listing: now.listing && { ...now.listing, position } })),
    items: listing?.slots[listing.position]?.items ?? NO_ITEMS,
    picksOf: (item: RecentlyOnAirItem) =>
      stillOffered({ item, picks: picks.get(asText(item.stockCode)) ?? {} }),
    // Copies the map, because React compares state by identity and would not draw a change made in
    // place.
    pick: ({ stockCode }: RecentlyOnAirItem, picked: Picks) =>
      setPicks((others) => new Map(others).set(asText(stockCode), picked)),
  } as const;
}
