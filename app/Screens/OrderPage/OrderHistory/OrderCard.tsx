import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/content/ListRow';
import { Bone } from '@/components/content/Skeleton';
import { Picture } from '@/components/media/Picture';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { OrderHistoryRow } from '@/foundation/records/orders';
import { radius, size, space } from '@/foundation/theme/tokens';
import { labelled, showOrderDate } from '../orderStatus';
import { OrderStatusButton } from '../OrderStatusButton';

const THUMBNAIL = 64;

export function OrderCard({ order, onPress }: { order: OrderHistoryRow; onPress: () => void }) {
  const { orderDetails } = useLocalization().localize.orderHistory;
  return (
    <Card flush testID={`order ${order.orderId}`}>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text variant="caption" tone="secondary">
            {labelled('Order ID: ', order.orderId)}
          </Text>
          <Text variant="bodyStrong">{labelled('Placed on ', showOrderDate(order.date))}</Text>
        </View>
        <OrderStatusButton status={order.status} />
      </View>
      {/* Keyed, or a recycled card would keep the scroll position of another order. */}
      <ScrollView
        key={order.orderId}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.thumbnails}
      >
        {order.products?.map(({ images }, place) => (
          <Picture key={place} uri={images} width={THUMBNAIL} radius={radius.md} />
        ))}
      </ScrollView>
      <Divider />
      <ListRow
        title={orderDetails}
        label={`${orderDetails}${labelled(', ', order.orderId)}`}
        style={styles.link}
        onPress={onPress}
      />
    </Card>
  );
}

export function OrderCardBones() {
  return (
    <Card>
      <Bone width="40%" />
      <Bone width="55%" />
      <Bone width={THUMBNAIL} height={THUMBNAIL} radius={radius.md} />
      <Bone width="30%" style={styles.linkBone} />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingTop: space.lg,
  },
  words: { flex: 1, gap: space.xxs },
  thumbnails: { gap: space.sm, paddingHorizontal: space.lg, paddingVertical: space.md },
  link: { minHeight: size.touch },
  linkBone: { marginTop: space.lg },
});
