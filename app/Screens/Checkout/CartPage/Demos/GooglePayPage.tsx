import { useState } from 'react';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { showGooglePay } from '@/platform/payments/paymentSheets';
import type { GooglePayRequest } from '@/platform/payments/sheetRecords';
import { ANY_CARD, GATEWAY, googlePayRequest } from '../Payment/order/sheetRequests';
import { DemoPage } from './DemoPage';

const { transactionInfo, ...merchant } = googlePayRequest({ totalPrice: '100.00' });

const SAMPLE: GooglePayRequest = {
  ...merchant,
  allowedPaymentMethods: [
    {
      type: 'CARD',
      parameters: { ...ANY_CARD, allowedCardNetworks: ['MASTERCARD', 'VISA'] },
      tokenizationSpecification: { type: 'PAYMENT_GATEWAY', parameters: GATEWAY },
    },
  ],
  transactionInfo: { ...transactionInfo, checkoutOption: 'DEFAULT' },
};

export function GooglePayPage() {
  const [status, setStatus] = useState('');

  async function handleGooglePayPayment() {
    const sheet = await showGooglePay(SAMPLE);
    if ('token' in sheet) setStatus('Success');
    else if (sheet.failure === 'cancelled') setStatus('Payment cancelled');
    else if (sheet.failure === 'failed') setStatus('Failed');
  }

  return (
    <DemoPage>
      <Button title="Pay with Google Pay" onPress={() => void handleGooglePayPayment()} />
      <Text align="center">{`Payment Status : ${status}`}</Text>
    </DemoPage>
  );
}
