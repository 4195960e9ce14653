import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Accordion } from '@/components/content/Accordion';
import { List } from '@/components/content/List';
import type { OrderDetail } from '@/foundation/records/orders';
import { color, radius, space } from '@/foundation/theme/tokens';
import { labelled, showOrderDate } from '../orderStatus';
import { StatusPill } from '../OrderStatusButton';
import { Section, Spread } from './layout';
import { TimelineStep } from './Timeline';
import { carrierEvents, trackingPill, trackingSteps } from './tracking';

export function TrackOrder({ order }: { order: OrderDetail }) {
  const steps = trackingSteps(order.status);
  return (
    <Section flush>
      <Accordion title="Track Order" summary={<StatusPill pill={trackingPill(order)} />}>
        <List>
          {steps.map(({ label, mark, isDimmed }, place) => (
            <TimelineStep key={label} mark={mark} isLast={place === steps.length - 1}>
              <Spread>
                <Text
                  variant={isDimmed ? 'body' : 'bodyStrong'}
                  tone={isDimmed ? 'secondary' : 'ink'}
                >
                  {label}
                </Text>
                {place === 0 && (
                  <Text variant="caption" tone="secondary">
                    {labelled('On ', showOrderDate(order.date))}
                  </Text>
                )}
              </Spread>
            </TimelineStep>
          ))}
        </List>
        <CarrierEvents order={order} />
      </Accordion>
    </Section>
  );
}

function CarrierEvents({ order }: { order: OrderDetail }) {
  const events = carrierEvents(order.trackingDetail);
  if (events.length === 0) return null;
  return (
    <View style={styles.events}>
      <Text role="heading" level={3} variant="overline" tone="secondary">
        Order Tracking
      </Text>
      <List>
        {events.map(({ date, time, description, place }, index) => (
          <View key={index} style={styles.event}>
            <View style={styles.when}>
              <Text variant="captionStrong" tabular>
                {date}
              </Text>
              <Text variant="caption" tone="secondary" tabular>
                {time}
              </Text>
            </View>
            <View style={styles.what}>
              <Text variant="captionStrong">{description}</Text>
              <Text variant="caption" tone="secondary">
                {place}
              </Text>
            </View>
          </View>
        ))}
      </List>
    </View>
  );
}

const styles = StyleSheet.create({
  events: {
    marginTop: space.xl,
    padding: space.lg,
    gap: space.md,
    borderRadius: radius.lg,
    backgroundColor: color.fill,
  },
  event: { flexDirection: 'row', gap: space.md },
  when: { minWidth: 80 },
  what: { flex: 1 },
});
