import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { showFailure } from '@/foundation/messages/failures';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { AuctionDetailData, AuctionLiveUpdate } from '@/foundation/records/auction';
import type { ApiResponse } from '@/foundation/records/common';
import { ZAProductDetailAction, ZAProductDetailBidHistoryAction } from '@/state/actions/auctions';
import { useRequest } from '@/state/useRequest';
import { isBehind, stageOf, standingOfDetail } from '../live/standing';
import { usePubnubUpdates } from '../live/useLiveAuctions';

/** The detail record of one auction. Give its component a new `key` with another id. */
export function useAuctionRecord(productId: string) {
  const [loaded, setLoaded] = useState<AuctionDetailData>();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isFocused = useIsInFront();

  function take({ result }: { result: ApiResponse<AuctionDetailData> }) {
    const arrived = result.data;
    if (!arrived?.data) return;
    // The two requests below can cross.
    setLoaded((shown) =>
      shown && isBehind(standingOfDetail(arrived.data), standingOfDetail(shown.data))
        ? shown
        : arrived,
    );
  }

  const visit = useRequest(ZAProductDetailAction, { onSuccess: take });
  // The same call, but not reported as a view of the item.
  const update = useRequest(ZAProductDetailBidHistoryAction, {
    onSuccess: take,
    onFailure: ({ message }) => loaded && showFailure(message),
  });
  const load = () => visit.send({ productId });
  const reload = () => void update.send({ productId });

  useOnFocus(() => void load());
  useOnWake(reload);

  // A live message lacks the bid history and the pay deadline. One request at a time: replacing
  // it at every message would show none of them for as long as bids keep coming.
  const latest = usePubnubUpdates(productId).at(-1);
  const requestedFor = useRef<AuctionLiveUpdate>(undefined);
  const isOutdated =
    latest !== undefined &&
    loaded !== undefined &&
    isBehind(standingOfDetail(loaded.data), stageOf(latest));
  const isDue = isOutdated && isFocused && !update.pending;
  const onDue = useEffectEvent(reload);
  useEffect(() => {
    if (!isDue || requestedFor.current === latest) return;
    requestedFor.current = latest;
    onDue();
  }, [isDue, latest]);

  async function refresh() {
    setIsRefreshing(true);
    await load();
    setIsRefreshing(false);
  }

  return {
    record: loaded?.data,
    isCanadaResident: loaded?.isCanadianResident === true,
    hasFailed: !visit.pending && (visit.failure ?? visit.result) !== undefined,
    failureMessage: visit.failure?.message,
    isRefreshing,
    refresh,
    reload,
  };
}
