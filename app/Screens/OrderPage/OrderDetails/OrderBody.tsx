import { ScrollView, StyleSheet } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { RetryButton } from '@/components/buttons/RetryButton';
import { EmptyState, FailedState } from '@/components/content/EmptyState';
import { List } from '@/components/content/List';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { useSheet } from '@/components/overlays/useSheet';
import type { OrderDetailsParams } from '@/foundation/navigation/params/orders';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { CancelOrderReason } from '../CancelOrderReason';
import { canCancel } from '../orderStatus';
import { PaymentConfirmation } from './instalments/PaymentConfirmation';
import { canChangeCard, paymentMethodOf } from './instalments/schedule';
import { StavioAmounts, StavioSchedule } from './instalments/StavioSchedule';
import { Section, Spread } from './layout';
import {
  OrderHead,
  OrderSkeleton,
  OrderSummary,
  PaymentMethod,
  ProductLine,
  Shipping,
} from './orderSections';
import { TrackOrder } from './TrackOrder';
import { useOrderPage } from './useOrderPage';

export function OrderBody({ params, isStavio }: { params: OrderDetailsParams; isStavio: boolean }) {
  const { navigate } = useNavigate();
  const page = useOrderPage(params);
  const { order, state, payment, card, canChange } = page;
  const reasonSheet = useSheet();

  if (!order) {
    if (state === 'missing') {
      return (
        <EmptyState icon="box" title="No Order Details Available">
          <Button title="My Orders" onPress={() => navigate('OrderHistory')} />
        </EmptyState>
      );
    }
    return state === 'failed' ? <FailedState onRetry={page.reload} /> : <OrderSkeleton />;
  }

  function onPressDoneReason(reasonText: string) {
    reasonSheet.close();
    page.cancel(reasonText);
  }

  const cancelButton = canCancel(order.status) && (
    <Section>
      <Button
        title="Cancel Order"
        variant="link"
        disabled={!canChange}
        onPress={reasonSheet.open}
      />
    </Section>
  );

  return (
    <>
      {(state === 'failed' || state === 'missing') && <OutOfDate onRetry={page.reload} />}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <OrderHead order={order} isStavio={isStavio} />
        {isStavio && <StavioAmounts order={order} />}
        <TrackOrder order={order} />
        {isStavio && (
          <StavioSchedule
            order={order}
            canPay={canChange}
            hasJustPaid={payment.hasJustPaid}
            onPay={(offer) => payment.payEMI(offer, order)}
          />
        )}
        <List>
          {order.products?.map((product, place) => (
            <ProductLine key={place} product={product} />
          ))}
        </List>
        {isStavio && order.status === 'Delivered' && (
          <Section>
            <Button
              title="Return an item"
              variant="secondary"
              onPress={() => navigate('ReturnOrderWeb')}
            />
          </Section>
        )}
        <OrderSummary order={order} />
        <Shipping order={order} />
        <PaymentMethod order={{ ...order, paymentMethod: paymentMethodOf(order) }}>
          {isStavio && canChangeCard(order) && (
            <Button
              title="Change Payment Method"
              busy={card.isChanging}
              disabled={!canChange}
              style={styles.changeCard}
              onPress={card.navigateToChangePaymentMethodPage}
            />
          )}
        </PaymentMethod>
        {cancelButton}
      </ScrollView>
      {reasonSheet.isOpen && (
        <CancelOrderReason onPressDone={onPressDoneReason} onClose={reasonSheet.close} />
      )}
      {payment.receipt && (
        <PaymentConfirmation receipt={payment.receipt} onClose={payment.closeReceipt} />
      )}
      <PrimaryLoader visible={payment.pending || page.isCancelling} />
    </>
  );
}

/** Explains why the page's buttons stay disabled. */
function OutOfDate({ onRetry }: { onRetry: () => void }) {
  return (
    <Card tinted style={styles.notice}>
      <Spread>
        <Text style={styles.noticeText}>{"We couldn't update this order."}</Text>
        <RetryButton variant="secondary" size="small" onPress={onRetry} />
      </Spread>
    </Card>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.huge + space.xl },
  changeCard: { marginTop: space.sm },
  notice: { marginHorizontal: space.lg, marginVertical: space.sm },
  noticeText: { flex: 1 },
});
