import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';
import { showPlainToast, type Lasting } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { lotOf } from '../auctionFacts';
import { useBidding } from '../bidding/useBidding';
import { isRunning, standingOfDetail } from '../live/standing';
import { useLiveStanding } from '../live/useLiveAuctions';
import { useAuctionRecord } from './useAuctionRecord';
import { useBuyNow } from './useBuyNow';

export const showCentredToast = (text: string, options?: Lasting) =>
  showPlainToast(text, { length: 'long', position: 'center', ...options });

/** What a quick view asks of the page beneath it. */
export interface QuickViewHost {
  onPressLogin: () => void;
  onPressClose: () => void;
}

/** All that an auction's page does, as a route or, with a `host`, as a quick view. */
export function useAuctionPage(auctionId: string, host?: QuickViewHost) {
  const { navigate } = useNavigate();
  const { payFor } = useAuctionNavigation();
  const { record, requestedAt, isCanadaResident, reload, ...loading } = useAuctionRecord(auctionId);
  const buyNow = useBuyNow(auctionId, reload);
  const bidding = useBidding({
    isCanadaResident,
    isCovered: buyNow.sheet.isOpen,
    notify: showCentredToast,
  });
  const viewer = bidding.viewer?.customerNo;
  const loaded = { ...standingOfDetail(record), requestedAt };
  const { standing, state } = useLiveStanding(auctionId, loaded, viewer);

  function logIn() {
    if (host) host.onPressLogin();
    else navigate('Login');
  }

  // A quick view that stayed open would return after the payment, and still offer "Pay Now".
  function payNow(sku: string) {
    host?.onPressClose();
    payFor(sku);
  }

  function openAuctionCart() {
    buyNow.sheet.close();
    host?.onPressClose();
    navigate('Cart', { screen: 'auction' });
  }

  const shown = record && {
    record,
    lot: lotOf(record.auctionCode || auctionId, record),
    standing,
    state,
    isRunning: isRunning(state),
  };
  return { ...loading, shown, bidding, buyNow, logIn, payNow, openAuctionCart };
}

export type AuctionPage = ReturnType<typeof useAuctionPage>;
export type ShownAuction = NonNullable<AuctionPage['shown']>;

export interface SectionProps {
  page: AuctionPage;
  shown: ShownAuction;
}
