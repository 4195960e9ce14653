import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { useAppSelector } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';

/** The customer's auction counters and residence, whichever tab strip requested them last. */
export function useAuctionCounters() {
  const stored = useAppSelector((state) => state.AutoPayReducer.autoPayBidCountData?.data);
  const [counters, forget] = useLastKnown(stored);
  useOnSignOut(forget);
  return counters;
}
