import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Text, type TextProps } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Accordion } from '@/components/content/Accordion';
import { showAmount } from '@/foundation/money';
import type { AuctionBidRow } from '@/foundation/records/auction';
import { color, space } from '@/foundation/theme/tokens';

const FIRST_ROWS = 5;

/** The bids so far, newest first. */
export function AccordianComponentZA({ bidHistoryList }: { bidHistoryList: AuctionBidRow[] }) {
  const [showsAll, setShowsAll] = useState(false);
  return (
    <>
      <Accordion title="Auction History" contentStyle={styles.content}>
        <ZAProductBidHistoryTableWidget
          rows={showsAll ? bidHistoryList : bidHistoryList.slice(0, FIRST_ROWS)}
        />
        {bidHistoryList.length > FIRST_ROWS && (
          <Button
            title={showsAll ? 'View Less Auction Bid History' : 'View More Auction Bid History'}
            variant="link"
            size="medium"
            iconEnd={showsAll ? 'chevronUp' : 'chevronDown'}
            onPress={() => setShowsAll(!showsAll)}
          />
        )}
      </Accordion>
      <Divider />
    </>
  );
}

function ZAProductBidHistoryTableWidget({ rows }: { rows: AuctionBidRow[] }) {
  return (
    <Card flush role="table">
      <Row
        cells={['Bidder', 'Amount', 'Date & Time (CST)']}
        variant="captionStrong"
        fill={color.fill}
      />
      {rows.map(({ name, amount, date }, place) => (
        <Row
          key={place}
          cells={[name, showAmount(amount), date]}
          variant="caption"
          fill={place % 2 === 0 ? color.surface : color.page}
        />
      ))}
    </Card>
  );
}

interface RowProps extends Pick<TextProps, 'variant'> {
  cells: [bidder: string, amount: string, date: string];
  fill: string;
}

function Row({ cells: [bidder, amount, date], variant, fill }: RowProps) {
  return (
    <View accessible role="row" style={[styles.row, { backgroundColor: fill }]}>
      <Text variant={variant} style={styles.bidder}>
        {bidder}
      </Text>
      <Text variant={variant} align="center" tabular style={styles.amount}>
        {amount}
      </Text>
      <Text variant={variant} align="right" tabular style={styles.date}>
        {date}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.xs },
  row: { flexDirection: 'row', gap: space.xs, padding: space.md },
  bidder: { flex: 3 },
  amount: { flex: 2 },
  date: { flex: 5 },
});
