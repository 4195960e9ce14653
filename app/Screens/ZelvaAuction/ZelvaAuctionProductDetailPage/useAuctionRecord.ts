import { useState } from 'react';
import { showFailure } from '@/foundation/messages/failures';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import { ZAProductDetailAction } from '@/state/actions/auctions';
import { isMissing } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { takeRecord } from '../live/liveFeeds';
import { nextMoment } from '../live/moments';
import { useAuctionReload } from '../live/useAuctionReload';
import { useLoadedRecord, usePubnubSubscribe } from '../live/useLiveAuctions';

/** The detail record of one auction. Give its component a new `key` with another id. */
export function useAuctionRecord(productId: string) {
  const { isInFront } = useNavigate();
  const loaded = useLoadedRecord(productId);
  const reloadAuction = useAuctionReload();
  const reload = () => void reloadAuction(productId);
  const [isRefreshing, setIsRefreshing] = useState(false);

  // Unlike a reload, it is reported as a view of the item.
  const visit = useRequest(ZAProductDetailAction);

  async function load() {
    const requestedAt = nextMoment();
    const outcome = await visit.send({ productId });
    const data = outcome.kind === 'success' && outcome.result.data;
    if (data && data.data) takeRecord(productId, { ...data, requestedAt });
  }

  // Not told by `loaded`, which follows a little later.
  const isEmpty = visit.result !== undefined && !visit.result.data?.data;

  useOnFocus(() => void load());
  useOnWake(() => void reloadAuction(productId, showFailure));
  // A live message lacks the bid history and the pay deadline.
  usePubnubSubscribe({ products: [{ productId }], onMessage: () => isInFront() && reload() });

  async function refresh() {
    setIsRefreshing(true);
    await load();
    setIsRefreshing(false);
  }

  return {
    record: loaded?.data,
    requestedAt: loaded?.requestedAt,
    isCanadaResident: loaded?.isCanadianResident === true,
    hasFailed: !visit.pending && (visit.failure !== undefined || isEmpty),
    isMissing: visit.failure !== undefined && isMissing(visit.failure),
    failureMessage: visit.failure?.message,
    isRefreshing,
    refresh,
    reload,
  };
}
