/*
 * Draws the instalment plan of an order: the paid and due amounts as two boxes, and the rows as a
 * timeline inside an accordion. What each row says and which button it gets is decided by
 * scheduleOf; this code only lays it out and hands the pressed offer back through onPay. The
 * parent's canPay and hasJustPaid act on all the buttons alike, on top of what each offer allows.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Accordion } from '@/components/content/Accordion';
import { List } from '@/components/content/List';
import { showAmount } from '@/foundation/money';
import type { Amount } from '@/foundation/records/common';
import type { OrderDetail } from '@/foundation/records/orders';
import { space } from '@/foundation/theme/tokens';
import { labelled } from '@/Screens/OrderPage/orderStatus';
import { StatusPill } from '@/Screens/OrderPage/OrderStatusButton';
import { Section, Spread } from '../layout';
import { TimelineStep } from '../Timeline';
import { scheduleOf, schedulePill, type PaymentOffer } from './schedule';

/**
 * Renders nothing for an order without stavioDetails, so it can be placed on the page of an order
 * that isn't paid in instalments.
 */
export function StavioAmounts({ order: { stavioDetails } }: { order: OrderDetail }) {
  if (!stavioDetails) return null;
  return (
    <View style={styles.amounts}>
      <AmountBox label="Amount Paid" amount={stavioDetails.amountPaid} />
      <AmountBox label="Amount Due" amount={stavioDetails.amountDue} />
    </View>
  );
}

function AmountBox({ label, amount }: { label: string; amount: Amount }) {
  return (
    <Card tinted style={styles.box}>
      <Text variant="caption" tone="secondary">
        {label}
      </Text>
      <Text variant="title">{showAmount(amount)}</Text>
    </Card>
  );
}

interface StavioScheduleProps {
  order: OrderDetail;
  /**
   * Holds for the whole schedule. A button works only when this and its own offer's isEnabled are
   * both true.
   */
  canPay: boolean;
  hasJustPaid: boolean;
  /**
   * Gets the complete offer, whose title and body tell the payer which request to send and for
   * which rows.
   */
  onPay: (offer: PaymentOffer) => void;
}

/**
 * The row index serves as key and as part of the text ids, which fits rows that are shown in the
 * order's own sequence. A button points to the text that states its price: with a total, the
 * button at place 3 is described by the id ending in "3total", and without one by the row's
 * amount, ending in "3". The price on the button makes the same choice.
 */
export function StavioSchedule({ order, canPay, hasJustPaid, onPay }: StavioScheduleProps) {
  const rows = scheduleOf(order);
  // Has to stay above the early return, since hooks must run in the same order on each render. It
  // also keeps the row ids apart from those of another schedule on the screen.
  const id = useId();
  if (rows.length === 0) return null;
  return (
    <Section flush>
      <Accordion title="Stavio" summary={<StatusPill pill={schedulePill(order)} />}>
        <List>
          {rows.map(({ title, amount, mark, when, card, offer }, place) => (
            <TimelineStep key={place} mark={mark} isLast={place === rows.length - 1}>
              <Spread>
                <Text variant="bodyStrong" style={styles.title}>
                  {title}
                </Text>
                <Text variant="caption" tone="secondary">
                  {when}
                </Text>
              </Spread>
              <Spread>
                <Text id={`${id}${place}`}>{amount}</Text>
                <Text variant="caption" tone="secondary">
                  {card}
                </Text>
              </Spread>
              {offer && (
                <Spread>
                  <Button
                    title={offer.title}
                    aria-describedby={`${id}${place}${offer.total ? 'total' : ''}`}
                    amount={offer.total ?? amount}
                    variant={offer.title === 'Pay Now' ? 'primary' : 'secondary'}
                    size="medium"
                    pays
                    // A second press of the receipt's "Done" must not pay the next one.
                    unasked={hasJustPaid}
                    actsOn={{ id: offer.body.salesOrderId, price: offer.total }}
                    disabled={!canPay || !offer.isEnabled}
                    style={styles.pay}
                    onPress={() => onPay(offer)}
                  />
                  <Text id={`${id}${place}total`} variant="caption" tone="secondary">
                    {labelled('In total ', offer.total)}
                  </Text>
                </Spread>
              )}
            </TimelineStep>
          ))}
        </List>
      </Accordion>
    </Section>
  );
}

const styles = StyleSheet.create({
  amounts: {
    flexDirection: 'row',
    gap: space.md,
    paddingHorizontal: space.lg,
    paddingBottom: space.lg,
  },
  box: { flex: 1, gap: space.xxs },
  title: { flex: 1 },
  pay: { minWidth: 132, marginTop: space.xs },
});
