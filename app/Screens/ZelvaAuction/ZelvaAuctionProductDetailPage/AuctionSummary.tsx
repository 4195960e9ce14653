import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Icon } from '@/components/basics/Icon';
import { IconButton } from '@/components/basics/IconButton';
import { PageTitle } from '@/components/basics/PageTitle';
import { Text } from '@/components/basics/Text';
import { RatingLine } from '@/features/reviews/RatingLine';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import { space } from '@/foundation/theme/tokens';
import { showDate } from '@/foundation/time';
import { shareLink } from '@/platform/share';
import { savingOf, sizeOf } from '../auctionFacts';
import { EstimateSavingComponent, ProductPriceBidComponent } from '../cards/cardWidgets';
import { spokenStanding } from '../live/standing';
import { ZATimer } from '../live/ZATimer';
import type { ShownAuction } from './useAuctionPage';

export interface Rating {
  productRating?: number;
  totalReview?: number;
}

interface AuctionSummaryProps {
  shown: ShownAuction;
  rating: Rating;
  children: ReactNode;
}

/** The name, the countdown, the bid and the value. */
export function AuctionSummary({ shown, rating, children }: AuctionSummaryProps) {
  const texts = useLocalization().localize.fPCProductDetail;
  const { record } = shown;
  const { name, link } = record;
  const size = sizeOf(record);
  const estimate = showAmount(record.price?.original);

  function share() {
    const message = `Check out this awesome product. ${name} ${link}`;
    if (name && link) void shareLink({ title: name, url: link, message });
  }

  return (
    <View style={styles.summary}>
      <View style={styles.row}>
        <View style={styles.names}>
          <Text variant="overline" tone="secondary">
            {record.sku}
          </Text>
          <PageTitle variant="subtitle">{name}</PageTitle>
          {size ? <Text tone="secondary">{`Size: ${size}`}</Text> : null}
          <RatingLine {...rating} counted="Rating" />
        </View>
        <IconButton icon="share" label="Share" disc="fill" onPress={share} />
      </View>
      <Card>
        <EndLine shown={shown} />
        <Divider />
        <BidLine shown={shown} />
      </Card>
      <View style={[styles.row, styles.value]}>
        {estimate ? <Text tone="secondary">{texts.estRefTitle + estimate}</Text> : null}
        <EstimateSavingComponent savingPercent={savingOf(record, shown.standing)} />
      </View>
      {children}
    </View>
  );
}

function EndLine({ shown: { isRunning, standing } }: { shown: ShownAuction }) {
  const end = showDate(standing.endDate, 'M/d/yyyy h:mm:ss a');
  return (
    <View style={styles.end}>
      {isRunning ? (
        <ZATimer endDate={standing.endDate} variant="title" />
      ) : (
        <Text variant="title">Auction Ended</Text>
      )}
      {end ? <Text variant="caption" tone="secondary">{`Expires: ${end}`}</Text> : null}
    </View>
  );
}

function BidLine({ shown }: { shown: ShownAuction }) {
  const { currentBid, bidCount } = shown.standing;
  useSpokenChanges(spokenStanding(shown.state, shown.standing), { about: shown.lot.auctionId });
  return (
    <View style={styles.row}>
      <View accessible style={styles.half}>
        <Text variant="caption" tone="secondary">
          Current Bid
        </Text>
        <ProductPriceBidComponent currentBid={currentBid} bidCount={bidCount} />
      </View>
      <View accessible style={[styles.half, styles.right]}>
        <Text variant="caption" tone="secondary">
          {shown.isRunning ? 'Highest Bidder' : 'Auction Winner'}
        </Text>
        <Bidder shown={shown} />
      </View>
    </View>
  );
}

/** The leader, later the winner. Nobody is named between the end and the verdict. */
function Bidder({ shown: { state, standing } }: { shown: ShownAuction }) {
  const isYou = state === 'leading' || state === 'won';
  const isNamed = state === 'otherLeading' || state === 'sold';
  const others = standing.bidCount === 0 ? 'No Bidder' : (isNamed && standing.leaderName) || '-';
  const name = isYou ? 'YOU' : others;
  const tone = isNamed ? 'ink' : 'secondary';
  return (
    <View style={styles.you}>
      {state === 'won' && <Icon name="trophy" size={18} tone="gold" />}
      <Text variant="price" tone={isYou ? 'success' : tone} numberOfLines={1}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: space.md, marginHorizontal: space.lg },
  row: { flexDirection: 'row', gap: space.sm },
  names: { flex: 1, gap: space.xs },
  value: { flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  end: { alignItems: 'center', gap: space.xxs },
  half: { flex: 1, gap: space.xxs },
  right: { alignItems: 'flex-end' },
  you: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
