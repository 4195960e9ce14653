import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import OrderPlaced from '@/assets/illustrations/order-placed.svg';
import { Divider } from '@/components/basics/Divider';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { AmountRows, TotalRow } from '@/components/content/amountRows';
import { showAmount } from '@/foundation/money';
import { useKeepParams } from '@/foundation/navigation/keptParams';
import type { OrderConfirmationParams } from '@/foundation/navigation/params/checkout';
import type { RootRoutes, ScreenProps } from '@/foundation/navigation/routes';
import { useOnSignOut } from '@/state/listening';
import { summaryRowsOf } from '../blocks/cartFacts';
import { TodaysPayment } from '../blocks/CartSummaryWidget';
import { Receipt } from './Receipt';
import { useLeaveConfirmation } from './useLeaveConfirmation';
import { usePurchaseReport } from './usePurchaseReport';

/** The last page of every purchase. It shows only what its caller hands over. */
export function OrderConfirmationPage({ params }: ScreenProps<'OrderConfirmation'>) {
  const continueShopping = useLeaveConfirmation(params);
  usePurchaseReport(params);
  useKeepParams('OrderConfirmation', shownOf(params));
  // Guests order too, so no gate closes this page when the session ends.
  const navigation = useNavigation<NavigationProp<RootRoutes, 'OrderConfirmation'>>();
  useOnSignOut(() => navigation.replaceParams({}));

  return (
    <Screen
      scroll
      narrow
      background="page"
      footer={
        // The last of a few hasty taps on the order button must not close the page unread.
        <Button
          title="Continue Shopping"
          actsOn={{ id: params.order?.orderNumber }}
          onPress={continueShopping}
        />
      }
    >
      <View style={styles.content}>
        <View aria-hidden style={styles.picture}>
          <OrderPlaced />
        </View>
        {params.isLiveTVEntry === false ? <Placed {...params} /> : <Confirmed {...params} />}
      </View>
    </Screen>
  );
}

/** Without the addresses, the card and a new account's session. */
function shownOf({ order, cart, ...others }: OrderConfirmationParams) {
  if (!order) return undefined;
  const { orderNumber, orderSummary, orderSummaryFormatted } = order;
  return {
    ...others,
    order: { orderNumber, orderSummary, orderSummaryFormatted },
    cart: cart && { products: cart.products, orderSummary: cart.orderSummary },
    isReopened: true,
  };
}

function OrderNumber({ order }: OrderConfirmationParams) {
  return (
    <Text selectable variant="bodyStrong" tone="ink">
      {order?.orderNumber}
    </Text>
  );
}

function Placed({ order, cart }: OrderConfirmationParams) {
  const rows = summaryRowsOf(order?.orderSummaryFormatted).filter(
    ({ key, amount }) => key !== 'Discount' || amount !== '$0',
  );
  return (
    <Receipt
      title="YAY! Order Placed"
      sentence={
        <>
          Your order <OrderNumber order={order} /> has been placed successfully!
        </>
      }
    >
      {rows.length > 0 && (
        <>
          <AmountRows rows={rows} />
          <Divider />
        </>
      )}
      <TotalRow label="Total" amount={showAmount(order?.orderSummary?.totalPrice)} />
      {cart && (
        <TodaysPayment
          cart={{ ...cart, orderSummary: { ...cart.orderSummary, ...order?.orderSummary } }}
        />
      )}
    </Receipt>
  );
}

/** A price on TV can still fall, so there is no total yet. */
function Confirmed({ order, fromScreen, isFastBuyOrder }: OrderConfirmationParams) {
  const isFastBuy = isFastBuyOrder === true && (fromScreen === 'LIVETV' || fromScreen === 'HOME');
  const thanks = isFastBuy ? 'Thank you for shopping with Fast Buy!' : 'Thank you for your order!';
  return (
    <Receipt
      title="Your order is confirmed!"
      sentence={
        <>
          {`${thanks} \n Your order number is `}
          <OrderNumber order={order} />
        </>
      }
    >
      <Text tone="secondary" align="center">
        You will receive payment confirmation once the presentation ends, so please stay tuned for
        further updates.
      </Text>
      <Text variant="bodyStrong" align="center">
        {'Remember: every buyer pays\nthe final price reached on the air.'}
      </Text>
    </Receipt>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center' },
  picture: { alignItems: 'center' },
});
