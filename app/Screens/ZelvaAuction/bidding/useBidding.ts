import { useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { isPressByTouch } from '@/components/basics/taps';
import { useSheet } from '@/components/overlays/useSheet';
import { useLatest } from '@/foundation/hooks/useLatest';
import { showSnackbar } from '@/foundation/messages/messages';
import type { Until } from '@/foundation/messages/messageStore';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { isFieldInUse } from '@/platform/keyboard';
import { useOnSignOut } from '@/state/listening';
import { followAuction, isOvertaken } from '../live/liveFeeds';
import { useAuctionReload } from '../live/useAuctionReload';
import {
  AMOUNT_NEEDED,
  type Bid,
  type BidMethod,
  type BidVerdict,
  type IncreaseBid,
  type TryAgain,
} from './bidRules';
import { forgetBid, isRepeated, sendAlone } from './latestBids';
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
  notify?: (message: string, options?: { until: Until }) => void;
}

/** Shows the message of an accepted bid until a rival outbids it. */
function showLead({ lot, amount }: Bid, viewer: Viewer, show: (options: { until: Until }) => void) {
  const isLost = () => isOvertaken(lot.auctionId, amount, viewer.customerNo);
  if (!isLost()) show({ until: (end) => followAuction(lot.auctionId, () => isLost() && end()) });
}

/** By customer and auction, because the detail record doesn't tell it. */
const acceptedMaxima = new Map<string, number>();
const keyOf = ({ lot }: Bid, { customerNo }: Viewer) => `${customerNo} ${lot.auctionId}`;

/** The maximum that a bid would lower. One that a rival has passed is no longer in force. */
function loweredBy(bid: Bid, viewer: Viewer) {
  const { currentBid, yourMaxBid = 0 } = bid.standing;
  const maximum = acceptedMaxima.get(keyOf(bid, viewer)) ?? yourMaxBid;
  const isLower = bid.method === 'maxBid' && bid.amount < maximum && maximum > currentBid;
  return isLower ? maximum : undefined;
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
  useOnSignOut(closeResult);

  function show(verdict: BidVerdict, bid: Bid, by: Viewer, isOnScreen: () => boolean) {
    const { notify = showSnackbar, isCovered } = latest.current;
    if (verdict.kind === 'accepted') {
      showLead(bid, by, (options) => notify(verdict.message, options));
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
    if (!(bid.amount > 0)) {
      showSnackbar(AMOUNT_NEEDED);
      return 'invalid';
    }
    if (latest.current.isCanadaResident && bid.lot.isLSP) {
      openCanadaSheet();
      return 'notSent';
    }
    // Quick taps answer each rival, but never bid against the shopper.
    if (isPressByTouch() && isRepeated(bid, viewer)) {
      // The connection that should tell of a rival may be dead.
      void reload(bid.lot.auctionId);
      return 'notSent';
    }
    const maximum = loweredBy(bid, viewer);
    if (maximum !== undefined) {
      openLowering({ bid, isOnScreen, maximum });
      return 'notSent';
    }
    return attempt({ bid, isOnScreen }, viewer);
  };

  async function attempt({ bid, isOnScreen }: Attempt, by: Viewer) {
    const verdict = await sendAlone(bid, () => send(bid, by));
    if (!verdict) return 'notSent';
    const isMaximum = bid.method === 'maxBid' && verdict.kind === 'accepted';
    if (isMaximum) acceptedMaxima.set(keyOf(bid, by), bid.amount);
    // The live message that tells the new price can get lost.
    const reloaded = reload(bid.lot.auctionId);
    if (verdict.kind === 'failed') void reloaded.then(() => forgetBid(bid));
    show(verdict, bid, by, isOnScreen);
    return verdict.kind;
  }

  function lowerMaximum() {
    lowering.close();
    if (lowering.subject && viewer) void attempt(lowering.subject, viewer);
  }

  /** From a result sheet, which stays open while its field is empty. */
  function bidAgain(method: BidMethod, amount: number) {
    if (!refusal) return;
    if (!(amount > 0)) return showSnackbar(AMOUNT_NEEDED);
    closeResult();
    void placeBid({ ...refusal.bid, method, amount, entered: amount }, refusal.isOnScreen);
  }

  return {
    viewer,
    placeBid,
    enteredAmounts: amountsEnteredOn(page, viewer),
    sheets: { viewer, refusal, bidAgain, closeResult, canadaSheet, lowering, lowerMaximum },
  };
}

export type Bidding = ReturnType<typeof useBidding>;
