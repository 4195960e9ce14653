/*
 * Lists three sample orders with a check mark each, under the shop's usual header. The footer
 * button opens the sheet with the reasons for cancelling, and both ways of leaving that sheet just
 * close it. No request is made and no sample changes, so the page looks the same afterwards.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useSheet } from '@/components/overlays/useSheet';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { IMAGES } from '@/foundation/theme/images';
import { radius, space } from '@/foundation/theme/tokens';
import { CancelOrderReason } from '../CancelOrderReason';

/**
 * `selected` is fixed, as no handler changes it. The single true entry agrees with the "Cancel 1
 * Order" written out in the footer, so the two have to be changed together.
 */
const SAMPLES = [
  { id: 1, orderName: 'Emerald Halo Ring', price: '$189.99', quantity: 1, selected: true },
  { id: 2, orderName: 'Emerald Band', price: '$79.99', quantity: 2, selected: false },
  { id: 3, orderName: 'Emerald Solitaire', price: '$129.99', quantity: 1, selected: false },
];

/** A static mock that nothing links to. Orders are cancelled on `OrderDetails`. */
export function OrderCancelPage() {
  const { goBack } = useNavigate();
  // The sheet is mounted only while it is open. A reason picked in it is therefore gone once it
  // closes, and the next opening starts with none chosen.
  const sheet = useSheet();

  return (
    <Screen
      scroll
      narrow
      header={
        <>
          <PromotionalBarWidget />
          <ProductHeaderWidget
            title="Cancel Order"
            search
            wishlist
            cart
            isHomeApi={false}
            onPressBack={goBack}
          />
        </>
      }
      footer={<Button title="Cancel 1 Order" onPress={sheet.open} />}
    >
      {SAMPLES.map(({ id, orderName, price, quantity, selected }) => (
        <View key={id} style={styles.row}>
          <Image source={IMAGES.emeraldrings} style={styles.picture} />
          <View style={styles.words}>
            <Text tone="secondary">{orderName}</Text>
            <Text variant="bodyStrong">{price}</Text>
            <Quantity quantity={quantity} />
          </View>
          <ChoiceMark kind="checkbox" checked={selected} />
        </View>
      ))}
      {sheet.isOpen && <CancelOrderReason onPressDone={sheet.close} onClose={sheet.close} />}
    </Screen>
  );
}

/**
 * A quantity of 1 reads "Qty. 1"; from 2 on, the number stands between a minus and a plus. Among
 * the samples only the second takes that path. The icons have no press handler, so the number
 * stays as it is.
 */
function Quantity({ quantity }: { quantity: number }) {
  if (quantity <= 1) return <Text variant="caption">{`Qty. ${quantity}`}</Text>;
  return (
    <View style={styles.row}>
      <Icon name="minus" size={16} />
      <Text variant="caption">{quantity}</Text>
      <Icon name="plus" size={16} tone="muted" />
    </View>
  );
}

/**
 * `row` lays out both the order lines and the quantity control, so a new gap shows in both.
 * `words` takes the width left between picture and check mark.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  picture: { width: 80, height: 80, borderRadius: radius.md },
  words: { flex: 1, gap: space.xs },
});
