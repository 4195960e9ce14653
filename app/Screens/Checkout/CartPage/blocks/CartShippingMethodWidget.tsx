/*
 * Draws the delivery modes as a group of radio choices, with the mode in force checked. A press
 * passes the whole mode to the caller, and the check moves only once the `deliveryMode` prop
 * changes. While a change is pending each choice is locked, and the one with `pendingId` shows a
 * spinner.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Choice } from '@/components/choices/Choice';
import { Block } from '@/components/content/Block';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { capitalizeFirstLetter } from '@/foundation/text';
import { color, space } from '@/foundation/theme/tokens';
import type { ShippingMethod } from './useCartOptions';

export function CartShippingMethodWidget({
  deliveryMode,
  deliveryModes,
  onPressDeliveryModes,
  pending,
  pendingId,
  disabled,
}: ShippingMethod & { disabled?: boolean }) {
  // This hook has to stay above the early return, because React needs the same hooks to run in
  // each render.
  const texts = useLocalization().localize.fPCCart;
  // Without a list the whole block is left out, its title included.
  if (!deliveryModes) return null;
  return (
    <Block title={texts.shippingMethod}>
      <Card flush role="radiogroup" style={styles.modes}>
        {deliveryModes.map((mode) => (
          <Choice
            key={mode.id}
            kind="radio"
            label={(mode.name ?? '').replace(/\S+/g, capitalizeFirstLetter)}
            detail={mode.description ?? undefined}
            checked={mode.id === deliveryMode?.id}
            disabled={disabled || pending}
            trailing={
              pending &&
              mode.id === pendingId && <ActivityIndicator aria-hidden color={color.accent} />
            }
            onPress={() => onPressDeliveryModes(mode)}
          />
        ))}
      </Card>
    </Block>
  );
}

const styles = StyleSheet.create({
  modes: { paddingHorizontal: space.lg, paddingVertical: space.xs },
});
