import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import type { OrderStatus } from '@/foundation/records/orders';
import { color, radius, space } from '@/foundation/theme/tokens';
import { describeStatus, type Pill } from './orderStatus';

const TONES = {
  inProgress: 'accent',
  due: 'gold',
  delivered: 'success',
  stopped: 'danger',
} as const;

export function StatusPill({ pill }: { pill: Pill | undefined }) {
  if (!pill) return null;
  const tone = TONES[pill.group];
  return (
    <View style={[styles.pill, { backgroundColor: color[`${tone}Tint`] }]}>
      <View style={[styles.dot, { backgroundColor: color[tone] }]} />
      <Text variant="caption" numberOfLines={1}>
        {pill.label}
      </Text>
    </View>
  );
}

/** An order's status as a chip. Despite its name it can't be pressed. */
export function OrderStatusButton({ status }: { status: OrderStatus }) {
  return <StatusPill pill={describeStatus(status)} />;
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: space.xs,
    borderRadius: radius.pill,
  },
  dot: { width: 6, height: 6, borderRadius: radius.pill },
});
