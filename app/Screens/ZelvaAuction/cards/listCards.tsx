/* The cards of the watch list and the favourites. */
import { StyleSheet, View } from 'react-native';
import type { AuctionWatchListEntry } from '@/foundation/records/auction';
import { space } from '@/foundation/theme/tokens';
import { savingOf } from '../auctionFacts';
import { ZATimer } from '../live/ZATimer';
import { AuctionCard } from './AuctionCard';
import {
  CurrentMaxMinBadgeWatchListComponent,
  EstimateSavingComponent,
  OutBidWatchListComponent,
  ProductPriceBidComponent,
  StatusBadge,
} from './cardWidgets';
import { useAuctionCard, type LiveCard } from './useAuctionCard';

/** The customer has bid on everything here, so another leader always means outbid. */
export function AuctionWatchListCard({ item }: { item: AuctionWatchListEntry }) {
  const card = useAuctionCard(item);
  const { standing, state, isRunning } = card;
  return (
    <AuctionCard
      card={card}
      summary={isRunning && <CurrentMaxMinBadgeWatchListComponent {...standing} />}
    >
      {state === 'otherLeading' ? <OutBidWatchListComponent /> : <StatusBadge {...card} />}
      <TimeOrSaving card={card} />
    </AuctionCard>
  );
}

export function AuctionFavouriteCard({ item }: { item: AuctionWatchListEntry }) {
  const card = useAuctionCard(item);
  const { standing } = card;
  return (
    <AuctionCard card={card} summary={<CurrentMaxMinBadgeWatchListComponent {...standing} />}>
      {standing.currentBid > 0 && <ProductPriceBidComponent {...standing} />}
      <View style={styles.badges}>
        {standing.outBid && <OutBidWatchListComponent />}
        <StatusBadge {...card} />
      </View>
      <TimeOrSaving card={card} />
    </AuctionCard>
  );
}

function TimeOrSaving({ card: { item, standing, isRunning } }: { card: LiveCard }) {
  if (isRunning) return <ZATimer endDate={standing.endDate} />;
  return standing.winner ? (
    <EstimateSavingComponent savingPercent={savingOf(item, standing)} />
  ) : null;
}

const styles = StyleSheet.create({ badges: { gap: space.xs } });
