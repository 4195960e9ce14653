import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import type { AddressType } from '@/features/addresses/addressRules';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, space } from '@/foundation/theme/tokens';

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

export function AddNewAddressButtonComponent({
  type,
  busy,
  ...props
}: ControlProps & { busy: boolean }) {
  const texts = useLocalization().localize.paymentOrder;
  const tone = props.disabled ? 'muted' : 'link';
  return (
    <Touchable
      label={`${texts.addNewAddress}, ${type}`}
      feedback="highlight"
      aria-busy={busy}
      style={styles.add}
      {...props}
    >
      {busy ? (
        <ActivityIndicator aria-hidden color={color.accent} />
      ) : (
        <Icon name="plus" size={20} tone={tone} />
      )}
      <Text variant="bodyStrong" tone={tone}>
        {texts.addNewAddress}
      </Text>
    </Touchable>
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
  add: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  same: { paddingHorizontal: space.lg, paddingVertical: space.xxs },
});
