/*
 * Two presentational rows: a checkbox for reusing the shipping address, and a tinted card offering
 * a call to customer service. Neither holds state.
 */
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { supportNumber } from '@/foundation/localization/supportNumber';
import { useLocalization } from '@/foundation/localization/useLocalization';

/* Rows of the address pages that no page shows at present. */

export function SameBillingAddress({
  checked,
  onPress,
}: {
  /**
   * The parent owns the tick and must flip it when pressed.
   */
  checked: boolean;
  onPress: () => void;
}) {
  const { sameAsShippingAddress } = useLocalization().localize.paymentOrder;
  return (
    <Choice kind="checkbox" label={sameAsShippingAddress} checked={checked} onPress={onPress} />
  );
}

/**
 * The button only shows the number; starting the call is up to the handler.
 */
export function ContactCustomerService({ onPress }: { onPress: () => void }) {
  return (
    <Card tinted>
      <Text align="center">Please contact customer service to add or edit a shipping address.</Text>
      <Button title={`Call ${supportNumber}`} variant="link" size="small" onPress={onPress} />
    </Card>
  );
}
