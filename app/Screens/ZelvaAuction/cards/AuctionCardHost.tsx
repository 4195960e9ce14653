import type { ReactNode } from 'react';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { useAuctionCounters } from '@/features/auctionHeader/useAuctionCounters';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { BidSheets } from '../bidding/BidSheets';
import { useBidding } from '../bidding/useBidding';
import { AuctionQuickView } from '../ZelvaAuctionProductDetailPage/AuctionQuickView';
import { CardActionsContext } from './cardActions';

interface AuctionCardHostProps {
  /** The moment at which the cards' rows were requested. */
  requestedAt?: number;
  children: ReactNode;
}

/**
 * Goes around a list of auction cards. It places their bids and holds their sheets, so keep it
 * mounted while the list loads or fails.
 */
export function AuctionCardHost({ requestedAt, children }: AuctionCardHostProps) {
  const { navigate } = useNavigate();
  const { subject: quickViewId, open: openQuickView, close } = useSheet<string>();
  const { viewer, placeBid, enteredAmounts, sheets } = useBidding({
    isCanadaResident: useAuctionCounters()?.isCanadianResident === true,
    isCovered: quickViewId !== undefined,
  });

  function logIn() {
    close();
    navigate('Login');
  }

  return (
    <>
      <CardActionsContext
        value={{
          viewer: viewer?.customerNo,
          requestedAt,
          placeBid,
          enteredAmounts,
          openQuickView,
          quickViewId,
        }}
      >
        {children}
      </CardActionsContext>
      {quickViewId !== undefined && (
        <Sheet open label="Quick View" height="88%" scroll={false} onClose={close}>
          <AuctionQuickView
            key={quickViewId}
            auctionZAId={quickViewId}
            onPressLogin={logIn}
            onPressClose={close}
          />
        </Sheet>
      )}
      <BidSheets {...sheets} />
    </>
  );
}
