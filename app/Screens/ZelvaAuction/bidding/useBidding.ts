import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { useSheet } from '@/components/overlays/useSheet';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { useLatest } from '@/foundation/hooks/useLatest';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnSignOut } from '@/state/listening';
import {
  AMOUNT_NEEDED,
  type Bid,
  type BidMethod,
  type BidVerdict,
  type IncreaseBid,
  type TryAgain,
} from './bidRules';
import { unlessPending } from './pendingBids';
import { useBidSender, type BidTransport } from './useBidSender';
import { useViewer } from './useViewer';

/** The controls that a bid came from. */
export interface BidSource {
  /** False once they have been scrolled away, recycled or removed. */
  isOnScreen: () => boolean;
  resetAmount: () => void;
  onAccepted: () => void;
}

export type PlaceBid = (bid: Bid, source: BidSource) => void;

interface Refusal {
  verdict: TryAgain | IncreaseBid;
  bid: Bid;
  source: BidSource;
}

export interface BiddingOptions {
  transport?: BidTransport;
  isCanadaResident: boolean;
  /** Another sheet of the page lies over the bid controls. */
  isCovered?: boolean;
  /** A failed request may have been accepted: reload, without scrolling. */
  onFailed: () => void;
  /** Shows an outcome that has no sheet. A snackbar by default. */
  notify?: (message: string) => void;
}

/** A page's bids, from the checks to the outcome. Draw its sheets with `BidSheets`. */
export function useBidding({ transport, ...options }: BiddingOptions) {
  const viewer = useViewer();
  const send = useBidSender(transport ?? 'workers');
  const { isInFront } = useNavigate();
  const latest = useLatest(options);
  const canadaSheet = useSheet();
  const resultSheet = useSheet<Refusal>();
  const { open: openCanadaSheet } = canadaSheet;
  const { open: openResultSheet, close: closeResultSheet, subject: refusal } = resultSheet;
  // A ref too, because two responses can arrive before the next render.
  const hasResultSheet = useRef(false);
  const isMounted = useIsMounted();

  function closeResult() {
    hasResultSheet.current = false;
    closeResultSheet();
  }
  useOnSignOut(closeResult);

  function show(verdict: BidVerdict, bid: Bid, source: BidSource) {
    const { notify, onFailed, isCovered } = latest.current;
    if (verdict.kind !== 'tryAgain' && verdict.kind !== 'increase') {
      (notify ?? showSnackbar)(verdict.message);
      if (verdict.kind === 'accepted') source.onAccepted();
      if (verdict.kind === 'failed' && isMounted()) onFailed();
    } else if (isInFront() && !isCovered && !hasResultSheet.current && source.isOnScreen()) {
      hasResultSheet.current = true;
      openResultSheet({ verdict, bid, source });
    } else showSnackbar(verdict.message, { length: 'long' });
  }

  const placeBid: PlaceBid = async (bid, source) => {
    Keyboard.dismiss();
    if (!viewer) return;
    if (!(bid.amount > 0)) {
      source.resetAmount();
      return showSnackbar(AMOUNT_NEEDED);
    }
    if (latest.current.isCanadaResident && bid.lot.isLSP) return openCanadaSheet();

    const verdict = await unlessPending(bid, () => send(bid, viewer));
    if (verdict) show(verdict, bid, source);
  };

  /** From a result sheet, which stays open while its field is empty. */
  function bidAgain(method: BidMethod, amount: number) {
    if (!refusal) return;
    if (!(amount > 0)) return showSnackbar(AMOUNT_NEEDED);
    closeResult();
    placeBid({ lot: refusal.bid.lot, method, amount }, refusal.source);
  }

  function dismissResult() {
    closeResult();
    refusal?.source.resetAmount();
  }

  return { viewer, placeBid, sheets: { refusal, bidAgain, dismissResult, canadaSheet } };
}

export type Bidding = ReturnType<typeof useBidding>;
