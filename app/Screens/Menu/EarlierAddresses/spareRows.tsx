import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { supportNumber } from '@/foundation/localization/supportNumber';

/* Rows of the address pages that no page shows at present. */

export function SameBillingAddress({
  checked,
  onPress,
}: {
  checked: boolean;
  onPress: () => void;
}) {
  return (
    <Choice kind="checkbox" label="Same as Shipping Address" checked={checked} onPress={onPress} />
  );
}

export function ContactCustomerService({ onPress }: { onPress: () => void }) {
  return (
    <Card tinted>
      <Text align="center">Please contact customer service to add or edit a shipping address.</Text>
      <Button title={`Call ${supportNumber}`} variant="link" size="small" onPress={onPress} />
    </Card>
  );
}
