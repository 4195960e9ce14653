import type { AuctionItem } from '@/foundation/records/auction';
import { savingOf } from '../auctionFacts';
import { ZATimer } from '../live/ZATimer';
import { AuctionCard } from './AuctionCard';
import { EstimateSavingComponent, ProductPriceBidComponent, StatusBadge } from './cardWidgets';
import { useAuctionCard } from './useAuctionCard';

interface ProductItemProps {
  item: AuctionItem;
  opensBy?: 'push' | 'navigate';
}

/** The card of the landing page and the category results. */
export function ProductItem({ item, opensBy = 'navigate' }: ProductItemProps) {
  const card = useAuctionCard(item);
  const { standing, isRunning } = card;
  return (
    <AuctionCard card={card} opensBy={opensBy}>
      {isRunning && <ProductPriceBidComponent {...standing} />}
      <StatusBadge {...card} />
      {isRunning && <ZATimer endDate={standing.endDate} />}
      {!isRunning && standing.bidCount > 0 && (
        <EstimateSavingComponent savingPercent={savingOf(item)} />
      )}
    </AuctionCard>
  );
}
