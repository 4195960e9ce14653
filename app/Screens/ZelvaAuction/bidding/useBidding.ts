import { useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { useSheet } from '@/components/overlays/useSheet';
import { useLatest } from '@/foundation/hooks/useLatest';
import { showSnackbar, type Lasting } from '@/foundation/messages/messages';
import { showAmount } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { ownMaxima } from '@/foundation/storage/ownMaxima';
import { isFieldInUse } from '@/platform/keyboard';
import { useOnSignOut } from '@/state/listening';
import { ceilingOf, followAuction, hasReached, isOvertaken, isPlaced } from '../live/liveFeeds';
import { useAuctionReload } from '../live/useAuctionReload';
import {
  problemWith,
  type Bid,
  type BidMethod,
  type BidVerdict,
  type IncreaseBid,
  type Offer,
  type TryAgain,
} from './bidRules';
import { forgetBids, isKnown, isRepeated, sendAlone } from './latestBids';
import { amountsEnteredOn } from './useAmount';
import { useBidSender } from './useBidSender';
import { useViewer, type Viewer } from './useViewer';

/**
 * Resolves with what became of the bid. A sheet about it opens only while `isOnScreen` says that its
 * controls have not been scrolled away, recycled or removed.
 */
export type PlaceBid = (
  bid: Bid,
  isOnScreen: () => boolean,
) => Promise<BidVerdict['kind'] | 'invalid' | 'notSent'>;

interface Attempt {
  bid: Bid;
  isOnScreen: () => boolean;
}

interface Refusal extends Attempt {
  verdict: TryAgain | IncreaseBid;
}

export interface BiddingOptions {
  isCanadaResident: boolean;
  /** Another sheet of the page lies over the bid controls. */
  isCovered?: boolean;
  /** Shows an outcome that has no sheet. A snackbar by default. */
  notify?: (message: string, options?: Lasting) => void;
}

/** Shows a message until the auction has moved on and made it wrong. */
function showUntil(isWrong: () => boolean, { lot }: Bid, show: (options: Lasting) => void) {
  if (isWrong()) return;
  show({ until: (end) => followAuction(lot.auctionId, () => isWrong() && end()) });
}

function tellAmount(bid: Bid) {
  const text = `The amount is now ${showAmount(bid.amount)}. Press again to bid it.`;
  const isReached = () => hasReached(bid.lot.auctionId, bid.amount);
  showUntil(isReached, bid, (until) => showSnackbar(text, until));
}

/** Whether the amount can be bid. If not, the shopper is told why. */
function isReady(bid: Bid) {
  const problem = problemWith(bid.amount);
  if (!problem && isKnown(bid)) return true;
  if (problem) showSnackbar(problem);
  else tellAmount(bid);
  return false;
}

/** The maximum that a bid would lower. One that a rival has passed is no longer in force. */
function loweredBy({ lot: { auctionId }, standing, method, amount }: Bid, viewer: Viewer) {
  if (method !== 'maxBid') return undefined;
  const accepted = ownMaxima.of(auctionId) ?? standing.yourMaxBid ?? 0;
  const maximum = Math.max(accepted, ceilingOf(auctionId, viewer.customerNo) ?? 0);
  return amount < maximum && maximum > standing.currentBid ? maximum : undefined;
}

/** A page's bids, from the checks to the outcome. Draw its sheets with `BidSheets`. */
export function useBidding(options: BiddingOptions) {
  const viewer = useViewer();
  const send = useBidSender();
  const reload = useAuctionReload();
  const { isInFront } = useNavigate();
  const latest = useLatest(options);
  const page = useRoute().key;
  const canadaSheet = useSheet();
  const lowering = useSheet<Attempt & { maximum: number }>();
  const resultSheet = useSheet<Refusal>();
  const { open: openCanadaSheet } = canadaSheet;
  const { open: openLowering } = lowering;
  const { open: openResultSheet, close: closeResultSheet, subject: refusal } = resultSheet;
  // A ref too, because two responses can arrive before the next render.
  const hasResultSheet = useRef(false);

  function closeResult() {
    hasResultSheet.current = false;
    closeResultSheet();
  }
  useOnSignOut(() => {
    closeResult();
    forgetBids();
  });

  function show(verdict: BidVerdict, bid: Bid, by: Viewer, isOnScreen: () => boolean) {
    const { notify = showSnackbar, isCovered } = latest.current;
    const news = [bid.lot.auctionId, bid.amount, by.customerNo] as const;
    if (verdict.kind === 'accepted') {
      // The auction speaks of a new lead. It doesn't when the leader has raised the maximum.
      const isSilent = bid.standing.leader !== by.customerNo;
      showUntil(
        () => isOvertaken(...news),
        bid,
        (until) => notify(verdict.message, { ...until, isSilent }),
      );
    } else if (verdict.kind === 'failed' && bid.method === 'bid') {
      // A live message can tell of a bid whose response was lost.
      showUntil(
        () => isPlaced(...news),
        bid,
        (until) => notify(verdict.message, until),
      );
    } else if (verdict.kind !== 'tryAgain' && verdict.kind !== 'increase') {
      notify(verdict.message);
    } else if (
      isInFront() &&
      !isCovered &&
      !hasResultSheet.current &&
      // The next amount is being typed already.
      !isFieldInUse() &&
      isOnScreen()
    ) {
      hasResultSheet.current = true;
      openResultSheet({ verdict, bid, isOnScreen });
    } else showSnackbar(verdict.message, { length: 'long' });
  }

  const placeBid: PlaceBid = async (bid, isOnScreen) => {
    Keyboard.dismiss();
    if (!viewer) return 'notSent';
    // Quick taps answer each rival, but never bid against the shopper.
    if (isRepeated(bid, viewer)) {
      // The connection that should tell of a rival may be dead.
      void reload(bid.lot.auctionId);
      return 'notSent';
    }
    if (!isReady(bid)) return bid.amount > 0 ? 'notSent' : 'invalid';
    return askOrAttempt({ bid, isOnScreen }, viewer);
  };

  function askOrAttempt({ bid, isOnScreen }: Attempt, by: Viewer) {
    if (latest.current.isCanadaResident && bid.lot.isLSP) {
      openCanadaSheet();
      return 'notSent' as const;
    }
    const maximum = loweredBy(bid, by);
    if (maximum === undefined) return attempt({ bid, isOnScreen }, by);
    openLowering({ bid, isOnScreen, maximum });
    return 'notSent' as const;
  }

  async function attempt({ bid, isOnScreen }: Attempt, by: Viewer) {
    const verdict = await sendAlone(bid, () => send(bid, by));
    if (!verdict) return 'notSent';
    if (bid.method === 'maxBid' && verdict.kind === 'accepted') {
      void ownMaxima.set(bid.lot.auctionId, bid.amount);
    }
    // The live message that tells the new price can get lost.
    void reload(bid.lot.auctionId);
    show(verdict, bid, by, isOnScreen);
    return verdict.kind;
  }

  function lowerMaximum() {
    lowering.close();
    if (lowering.subject && viewer) void attempt(lowering.subject, viewer);
  }

  /** From a result sheet, which stays open until its amount can be bid. */
  function bidAgain(method: BidMethod, offer: Offer) {
    if (!refusal || !viewer) return;
    const { lot, standing } = refusal.bid;
    const bid = { lot, standing, method, ...offer };
    if (!isReady(bid)) return;
    Keyboard.dismiss();
    closeResult();
    void askOrAttempt({ bid, isOnScreen: refusal.isOnScreen }, viewer);
  }

  return {
    viewer,
    placeBid,
    enteredAmounts: amountsEnteredOn(page, viewer),
    sheets: { viewer, refusal, bidAgain, closeResult, canadaSheet, lowering, lowerMaximum },
  };
}

export type Bidding = ReturnType<typeof useBidding>;
