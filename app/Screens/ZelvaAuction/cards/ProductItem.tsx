import type { AuctionItem } from '@/foundation/records/auction';
import { savingOf } from '../auctionFacts';
import { ZATimer } from '../live/ZATimer';
import { AuctionCard } from './AuctionCard';
import { EstimateSavingComponent, ProductPriceBidComponent, StatusBadge } from './cardWidgets';
import { useAuctionCard } from './useAuctionCard';

/** The card of the landing page, the category results and the search results. */
export function ProductItem({ item }: { item: AuctionItem }) {
  const card = useAuctionCard(item);
  const { standing, isRunning } = card;
  return (
    <AuctionCard card={card}>
      {isRunning && <ProductPriceBidComponent {...standing} />}
      <StatusBadge {...card} />
      {isRunning && <ZATimer endDate={standing.endDate} />}
      {!isRunning && standing.bidCount > 0 && (
        <EstimateSavingComponent savingPercent={savingOf(item, standing)} />
      )}
    </AuctionCard>
  );
}
