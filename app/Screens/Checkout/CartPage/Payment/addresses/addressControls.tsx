import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import type { AddressType } from '@/features/addresses/addressRules';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

interface ControlProps {
  /** Tells the two sections' controls apart for screen readers. */
  type: AddressType;
  disabled: boolean;
  onPress: () => void;
}

export function ChangeAddressButtonComponent({ type, ...props }: ControlProps) {
  const texts = useLocalization().localize.paymentOrder;
  return (
    <Button
      variant="link"
      size="small"
      title={texts.change}
      label={`${texts.change}, ${type}`}
      hitSlop={space.md}
      {...props}
    />
  );
}

export function SameAsShippingAddressCheckboxComponent(props: {
  selectedSameAsShippinAddress: boolean;
  onPress: () => void;
}) {
  const texts = useLocalization().localize.paymentOrder;
  return (
    <View style={styles.same}>
      <Choice
        kind="checkbox"
        label={texts.sameAsShippingAddress}
        checked={props.selectedSameAsShippinAddress}
        onPress={props.onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  same: { paddingHorizontal: space.lg, paddingVertical: space.xxs },
});
