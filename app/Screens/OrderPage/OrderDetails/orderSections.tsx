/*
 * Holds the blocks an order page is built from, and the placeholder shown in their stead. Each
 * block takes the order, or one product of it, and leaves the choice of rows, address lines and
 * brand to the helpers in orderFacts, adding only formatting and layout. Blocks for shipping and
 * payment leave themselves out when they have nothing to show, so the page can render them without
 * checking first.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Text } from '@/components/basics/Text';
import { AmountRows, TotalRow } from '@/components/content/amountRows';
import { ListRow } from '@/components/content/ListRow';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { Picture } from '@/components/media/Picture';
import { showAmount } from '@/foundation/money';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { OrderDetail, OrderProduct } from '@/foundation/records/orders';
import { countOf } from '@/foundation/text';
import { radius, size, space } from '@/foundation/theme/tokens';
import { describeStatus, labelled, showOrderDate } from '../orderStatus';
import { OrderStatusButton } from '../OrderStatusButton';
import { Section, Spread } from './layout';
import { addressLines, paymentBrand, summaryRows } from './orderFacts';
import { PaymentMark } from './PaymentMark';

/**
 * Shared by the product picture and its placeholder, so the two take the same width.
 */
const PICTURE = 80;

interface OrderProps {
  order: OrderDetail;
}

/**
 * An instalment order captions its price "Total Amount", to set it apart from the paid and due
 * amounts; another order shows its item count below the price instead. The count uses a ternary
 * with null because a quantity of 0 passed on by && would be rendered as bare text, which React
 * Native does not accept outside a Text.
 */
export function OrderHead({ order, isStavio }: OrderProps & { isStavio: boolean }) {
  return (
    <View style={styles.head}>
      <Spread>
        <View style={styles.words}>
          <Text variant="subtitle" selectable>
            {labelled('Order ID: ', order.orderId)}
          </Text>
          <Text variant="caption" tone="secondary">
            {labelled('Placed on ', showOrderDate(order.date))}
          </Text>
        </View>
        <View style={styles.total}>
          {isStavio && (
            <Text variant="caption" tone="secondary">
              Total Amount
            </Text>
          )}
          <Text variant="price">{showAmount(order.totalAmount)}</Text>
          {!isStavio && order.quantity ? (
            <Text variant="caption" tone="secondary">
              {countOf(order.quantity, 'Item')}
            </Text>
          ) : null}
        </View>
      </Spread>
      {/* The tracking steps can't say that an order has stopped. */}
      {describeStatus(order.status)?.group === 'stopped' && (
        <View style={styles.row}>
          <OrderStatusButton status={order.status} />
        </View>
      )}
    </View>
  );
}

/**
 * The product's name is part of the rating row's label, since an order with several products would
 * otherwise have several rows that sound alike. The review page gets the productId as productSKU,
 * together with the product itself.
 */
export function ProductLine({ product }: { product: OrderProduct }) {
  const { navigate } = useNavigate();
  return (
    <Section flush>
      <View style={[styles.row, styles.product]}>
        <Picture uri={product.images} width={PICTURE} radius={radius.md} />
        <View style={styles.words}>
          <Text numberOfLines={3}>{product.name}</Text>
          <Spread>
            <Text variant="price">{showAmount(product.price)}</Text>
            <Text variant="caption" tone="secondary">
              {labelled('Qty.', product.quantity)}
            </Text>
          </Spread>
        </View>
      </View>
      <ListRow
        title="Rate this Product"
        label={`Rate this Product${labelled(': ', product.name)}`}
        icon="star"
        style={styles.rate}
        onPress={() => navigate('WriteAReview', { productSKU: product.productId, product })}
      />
    </Section>
  );
}

export function OrderSummary({ order }: OrderProps) {
  // The rows are chosen from the raw amounts and formatted afterwards. That order matters: a
  // discount of "0.00" is hidden by comparing the raw string, which a formatted amount might no
  // longer match. The discount row is then recognised by its label, so a new wording in
  // summaryRows has to be repeated here.
  const rows = summaryRows(order.orderSummaryFormatted);
  return (
    <Section title="Order Summary">
      <AmountRows
        rows={rows.map(({ label, amount }) => ({
          label,
          amount: showAmount(amount),
          isDiscount: label === 'Discount',
        }))}
      />
      <Divider style={styles.divider} />
      <TotalRow label="Total" amount={showAmount(order.totalAmount)} />
    </Section>
  );
}

/**
 * Address and method appear independently of each other. An address with no more than the country
 * "US" yields no lines, as the home country is left out, and so gets no heading either.
 */
export function Shipping({ order: { shippingAddress } }: OrderProps) {
  const lines = addressLines(shippingAddress);
  const method = shippingAddress?.shippingMethod;
  return (
    <>
      {lines.length > 0 && (
        <Section title="Shipping Address">
          <Text tone="secondary">{lines.join('\n')}</Text>
        </Section>
      )}
      {method ? (
        <Section title="Shipping Method">
          <Text tone="secondary">{method}</Text>
        </Section>
      ) : null}
    </>
  );
}

/**
 * The brand is the wallet's name for a wallet payment and the card type otherwise, with the last
 * digits beside it if there are some. Children go below, in the same section.
 */
export function PaymentMethod({ order, children }: OrderProps & { children?: ReactNode }) {
  const brand = paymentBrand(order.paymentMethod);
  const digits = order.paymentMethod?.lastCardDigit;
  // Children alone keep the section, so what the page adds here still shows for an order without
  // payment details. A child of false or null counts as none.
  if (!brand && !digits && !children) return null;
  return (
    <Section title="Payment Method">
      <View style={styles.row}>
        <PaymentMark type={brand} />
        <Text tone="secondary">{digits}</Text>
      </View>
      {children}
    </Section>
  );
}

/**
 * Mirrors the page roughly from top to bottom: two lines of the head, a bar of touch height, a
 * product with its picture, and a block of twice the picture's height, 160.
 */
export function OrderSkeleton() {
  return (
    <Skeleton style={styles.skeleton}>
      <Bone width="55%" />
      <Bone width="35%" />
      <Bone height={size.touch} />
      <View style={styles.row}>
        <Bone width={PICTURE} height={PICTURE} />
        <Bone width="60%" />
      </View>
      <Bone height={2 * PICTURE} />
    </Skeleton>
  );
}

/**
 * The flex of `words` gives the text the width that the picture or price leaves, so a long product
 * name wraps instead of pushing its neighbour off the line.
 */
const styles = StyleSheet.create({
  head: { padding: space.lg, gap: space.md },
  words: { flex: 1, gap: space.xs },
  total: { alignItems: 'flex-end', gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  product: { paddingHorizontal: space.lg, paddingTop: space.lg, paddingBottom: space.xs },
  rate: { minHeight: size.touch },
  divider: { marginVertical: space.xs },
  skeleton: { padding: space.lg, gap: space.lg },
});
