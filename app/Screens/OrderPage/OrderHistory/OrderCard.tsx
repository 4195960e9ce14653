import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Bone } from '@/components/content/Skeleton';
import { Picture } from '@/components/media/Picture';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { OrderHistoryRow } from '@/foundation/records/orders';
import { joinPresent } from '@/foundation/text';
import { radius, space } from '@/foundation/theme/tokens';
import { describeStatus, labelled, showOrderDate } from '../orderStatus';
import { OrderStatusButton } from '../OrderStatusButton';

const THUMBNAIL = 44;
const MOST_THUMBNAILS = 3;

export function OrderCard({ order, onPress }: { order: OrderHistoryRow; onPress: () => void }) {
  const { orderDetails } = useLocalization().localize.orderHistory;
  const products = order.products ?? [];
  const unseen = products.length - MOST_THUMBNAILS;
  return (
    <Card flush testID={`order ${order.orderId}`}>
      <Touchable
        label={joinPresent(
          [
            orderDetails,
            order.orderId,
            labelled('Placed on ', showOrderDate(order.date)),
            describeStatus(order.status)?.label,
          ],
          ', ',
        )}
        feedback="highlight"
        style={styles.card}
        onPress={onPress}
      >
        <View style={styles.row}>
          <View style={styles.words}>
            <Text variant="bodyStrong">{labelled('Placed on ', showOrderDate(order.date))}</Text>
            <Text variant="caption" tone="secondary">
              {labelled('Order ID: ', order.orderId)}
            </Text>
          </View>
          <OrderStatusButton status={order.status} />
        </View>
        <View style={styles.row}>
          {products.slice(0, MOST_THUMBNAILS).map(({ images }, place) => (
            <Picture key={place} uri={images} width={THUMBNAIL} radius={radius.md} />
          ))}
          {unseen > 0 && <Text tone="secondary">{`+${unseen}`}</Text>}
          <Text variant="captionStrong" align="right" style={styles.words}>
            {orderDetails}
          </Text>
          <Icon name="chevronRight" size={18} tone="muted" />
        </View>
      </Touchable>
    </Card>
  );
}

export function OrderCardBones() {
  return (
    <Card style={styles.card}>
      <Bone width="55%" />
      <Bone width="40%" />
      <Bone width={THUMBNAIL} height={THUMBNAIL} radius={radius.md} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: space.md, gap: space.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  words: { flex: 1 },
});
