import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Choice } from '@/components/choices/Choice';
import { Tag } from '@/components/content/Tag';
import { Picture } from '@/components/media/Picture';
import { showAmount } from '@/foundation/money';
import type { BidHistoryRow } from '@/foundation/records/auction';
import { joinPresent } from '@/foundation/text';
import { color, radius, space } from '@/foundation/theme/tokens';
import { readDate } from '@/foundation/time';
import { useIsTimeUp } from '../live/timeLeft';
import { TimeLeft } from '../live/ZATimer';
import { awaitsPayment, isPayable, orderStatusOf, outcomeOf } from './bidHistoryRules';

const PICTURE_WIDTH = 96;

const OUTCOME_LOOKS = { 'Buy Now': 'accent', 'You Won!': 'success', 'You Lost': 'danger' } as const;

interface BidHistoryCardProps {
  product: BidHistoryRow;
  /** It is ticked for payment. */
  isActive: boolean;
  onPressProduct: (row: BidHistoryRow) => void;
  onPressSelectProduct: (row: BidHistoryRow) => void;
}

export function BidHistoryProductCard({
  product,
  isActive,
  onPressProduct,
  onPressSelectProduct,
}: BidHistoryCardProps) {
  const { image, sku, name, endDate, timezone, bidPrice, expirationTime } = product;
  const outcome = outcomeOf(product);
  const orderStatus = orderStatusOf(product);
  const open = () => onPressProduct(product);

  return (
    <View role="group" aria-label={name} style={styles.card}>
      <Touchable aria-hidden tabIndex={-1} feedback="sink" onPress={open}>
        <Picture uri={[image].flat()[0]} width={PICTURE_WIDTH} fit="contain" radius={radius.lg} />
      </Touchable>
      <View style={styles.details}>
        <View style={styles.heading}>
          <View style={styles.names}>
            <Text variant="overline" tone="secondary">
              {sku}
            </Text>
            <Touchable role="link" hitSlop={{ top: space.md, bottom: space.xs }} onPress={open}>
              <Text numberOfLines={2}>{name}</Text>
            </Touchable>
          </View>
          {isPayable(product) && (
            <Choice
              kind="checkbox"
              markOnly
              label={joinPresent(['Pay for', name])}
              checked={isActive}
              style={styles.checkbox}
              onPress={() => onPressSelectProduct(product)}
            />
          )}
        </View>
        {endDate ? (
          <Text variant="caption" tone="secondary">
            {`End Date: ${joinPresent([endDate, timezone])}`}
          </Text>
        ) : null}
        <View style={styles.bid}>
          <Text tone="secondary">
            {'Your Bid: '}
            <Text variant="price" tone="ink">
              {showAmount(bidPrice) || '-'}
            </Text>
          </Text>
          <Tag title={outcome} look={OUTCOME_LOOKS[outcome]} />
        </View>
        {orderStatus && (
          <Text variant="captionStrong" tone={orderStatus === 'Expired' ? 'danger' : 'success'}>
            {orderStatus}
          </Text>
        )}
        {awaitsPayment(product) && <TimeToPay until={readDate(expirationTime)?.getTime() ?? 0} />}
      </View>
    </View>
  );
}

function TimeToPay({ until }: { until: number }) {
  if (useIsTimeUp(until)) return null;
  return (
    <Text role="timer" variant="caption" tone="danger">
      <Text variant="captionStrong" tone="danger" tabular>
        <TimeLeft until={until} />
      </Text>
      {' Remaining to pay!'}
    </Text>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: space.md,
    padding: space.lg,
    borderTopWidth: 1,
    borderTopColor: color.line,
  },
  details: { flex: 1, gap: space.xs },
  heading: { flexDirection: 'row', alignItems: 'flex-start' },
  names: { flex: 1, gap: space.xxs },
  checkbox: { marginLeft: 0, marginTop: -space.sm, marginRight: -space.sm },
  bid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
