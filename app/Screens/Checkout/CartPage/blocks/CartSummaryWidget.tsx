import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showAmount } from '@/foundation/money';
import type { CartData } from '@/foundation/records/cart';
import { space } from '@/foundation/theme/tokens';
import { Block } from './Block';
import {
  itemCountText,
  summaryRowsOf,
  todaysPaymentOf,
  totalOf,
  type SummaryRow,
} from './cartFacts';

interface CartProps {
  cart: CartData;
}

export function CartSummaryWidget({ cart }: CartProps) {
  const texts = useLocalization().localize.fPCCart;
  const count = Number(cart.deliveryItems ?? NaN);
  return (
    <Block title={texts.orderSummary} aside={Number.isFinite(count) && itemCountText(count)}>
      <Card>
        <SummaryRows rows={summaryRowsOf(cart.orderSummaryFormatted)} />
        <Divider />
        <TotalLine cart={cart} />
        <TodaysPayment cart={cart} />
      </Card>
    </Block>
  );
}

export function SummaryRows({ rows }: { rows: SummaryRow[] }) {
  return (
    <View style={styles.rows}>
      {rows.map(({ key, label, amount }) => (
        <View key={key} style={styles.row}>
          <Text tone="secondary">{label}</Text>
          <Text tabular>{amount}</Text>
        </View>
      ))}
    </View>
  );
}

export function TotalLine({ cart }: CartProps) {
  const texts = useLocalization().localize.fPCCart;
  const savings = showAmount(cart.totalSavingPrice?.formattedValue);
  return (
    <View>
      <View style={styles.row}>
        <Text variant="subtitle">Total</Text>
        <Text variant="price">{totalOf(cart)}</Text>
      </View>
      {savings !== '' && (
        <Text variant="caption" tone="success">
          {`${texts.estSavings}: ${savings}`}
        </Text>
      )}
    </View>
  );
}

/** Draws nothing for a cart without instalments. */
export function TodaysPayment({ cart }: CartProps) {
  const texts = useLocalization().localize.fPCCart;
  const payment = todaysPaymentOf(cart);
  if (!payment) return null;
  return (
    <View>
      <View style={styles.row}>
        <Text variant="subtitle" tone="success">
          {texts.todaysPayment}
        </Text>
        <Text variant="price" tone="success">
          {payment.amount}
        </Text>
      </View>
      <Text variant="caption" tone="secondary" align="right">
        {payment.note}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: space.md,
  },
});
