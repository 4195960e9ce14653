import { useState } from 'react';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { AppConfiguration } from '@/foundation/configuration';
import { showApplePay } from '@/platform/payments/paymentSheets';
import type { ApplePayRequest } from '@/platform/payments/sheetRecords';
import { DemoPage } from './DemoPage';

const SAMPLE: ApplePayRequest = {
  id: 'basic-example',
  merchantIdentifier: AppConfiguration.applePayMerchantId,
  supportedNetworks: ['Visa', 'Mastercard'],
  requestBilling: true,
  displayItems: [
    { label: 'Sample ring', value: '15.00' },
    { label: 'Gift box', value: '5.00' },
  ],
  total: { label: 'Sample shop', value: '20.00' },
};

export function ApplePayPage() {
  const [isCompleted, setIsCompleted] = useState(false);

  async function handlePayment() {
    const sheet = await showApplePay(SAMPLE);
    if ('failure' in sheet) return;
    sheet.complete(true);
    setIsCompleted(true);
  }

  return (
    <DemoPage>
      <Button title="Apple Pay" onPress={() => void handlePayment()} />
      {isCompleted && <Text align="center">Payment result: true</Text>}
    </DemoPage>
  );
}
