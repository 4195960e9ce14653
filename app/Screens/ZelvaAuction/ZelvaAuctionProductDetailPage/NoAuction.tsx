import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';

/** In place of an auction that the shop doesn't know, or no longer. */
export function NoAuction({ isQuickView = false }) {
  const { showAllAuctions } = useAuctionNavigation();
  return (
    <EmptyState icon="gavel" title="We couldn't find this auction">
      {!isQuickView && <Button title="Show All $1 Auction" onPress={showAllAuctions} />}
    </EmptyState>
  );
}
