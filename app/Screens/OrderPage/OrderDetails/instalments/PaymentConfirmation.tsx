/*
 * Shows the receipt of an instalment payment in a sheet that is open for as long as it is mounted,
 * so the parent shows or hides it by rendering it or not. The code, the instalment number and the
 * amounts come straight from the receipt it is given; only the customer's first name is read here,
 * from storage. The "Done" button and the sheet's own closing share one callback.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Notice } from '@/components/content/Notice';
import { Sheet } from '@/components/overlays/Sheet';
import { showAmount } from '@/foundation/money';
import type { Amount } from '@/foundation/records/common';
import type { PaidInstalmentsData } from '@/foundation/records/orders';
import { getFirstName } from '@/foundation/storage/accessors';
import { labelled } from '@/Screens/OrderPage/orderStatus';
import { Spread } from '../layout';

/**
 * Used for both the sheet's label and the visible notice, so that what is announced and what is
 * read stay the same.
 */
const TITLE = 'Stavio Payment Confirmation';

interface PaymentConfirmationProps {
  receipt: PaidInstalmentsData;
  onClose: () => void;
}

export function PaymentConfirmation({ receipt, onClose }: PaymentConfirmationProps) {
  const [firstName, setFirstName] = useState<string>();
  // The read is asynchronous, so the first render builds the thank-you line with an undefined name
  // and a second one fills it in. The empty dependency list ties the read to mounting, not to a
  // change of receipt.
  useEffect(() => {
    void getFirstName().then(setFirstName);
  }, []);

  return (
    <Sheet open label={TITLE} footer={<Button title="Done" onPress={onClose} />} onClose={onClose}>
      <Notice icon="checkCircle" tone="success" title={TITLE} />
      <Text tone="secondary" align="center">
        {`Thank you${labelled(' ', firstName)} for your order! Your order reference number is `}
        <Text variant="bodyStrong" tone="ink">
          {receipt.salesOrderCode}
        </Text>
      </Text>
      <Card>
        <Text role="heading" variant="subtitle">
          Payment Summary
        </Text>
        <AmountRow
          label="Today’s Payment"
          note={labelled('EMI No: ', receipt.emiNo)}
          amount={receipt.TodaysPayment}
        />
        <AmountRow
          label="Paid Amount"
          note="(Sub Total + S&H + Taxes)"
          amount={receipt.paidAmount}
        />
      </Card>
    </Sheet>
  );
}

function AmountRow({ label, note, amount }: { label: string; note: string; amount: Amount }) {
  return (
    <Spread>
      <View>
        <Text>{label}</Text>
        <Text variant="caption" tone="secondary">
          {note}
        </Text>
      </View>
      <Text variant="price">{showAmount(amount)}</Text>
    </Spread>
  );
}
