import { useState, type ReactNode } from 'react';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { useAuctionCounters } from '@/features/auctionHeader/useAuctionCounters';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { readFlag } from '@/foundation/text';
import { BidSheets } from '../bidding/BidSheets';
import type { KeptAmount } from '../bidding/useAmount';
import { useBidding } from '../bidding/useBidding';
import { AuctionQuickView } from '../ZelvaAuctionProductDetailPage/AuctionQuickView';
import { CardActionsContext, type CardActions } from './cardActions';

/** What was entered for each auction while the list is open. */
function keepAmounts(): CardActions['keptAmountOf'] {
  const amounts = new Map<string, string | undefined>();
  const kept = new Map<string, KeptAmount>();
  return (auctionId) => {
    const amount = kept.get(auctionId) ?? {
      read: () => amounts.get(auctionId),
      write: (entered) => void amounts.set(auctionId, entered),
    };
    kept.set(auctionId, amount);
    return amount;
  };
}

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
  const { viewer, placeBid, sheets } = useBidding({
    isCanadaResident: readFlag(useAuctionCounters()?.isCanadianResident) === true,
    isCovered: quickViewId !== undefined,
  });

  const [keptAmountOf] = useState(keepAmounts);

  function logIn() {
    close();
    navigate('Login');
  }

  return (
    <>
      <CardActionsContext
        value={{ viewer: viewer?.customerNo, requestedAt, placeBid, keptAmountOf, openQuickView }}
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
