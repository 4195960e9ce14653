import { useRef, useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { showAlert } from '@/platform/alert';
import { PayPalApprovalView } from '../paypal/PayPalApprovalView';
import { PayPalMethod } from '../paypal/PayPalMethod';
import { decisionAt, payPalOrderOf } from '../paypal/payPalRules';
import { DemoPage } from './DemoPage';

export function PaypalPage() {
  const [isLoading, setIsLoading] = useState(false);
  const [approvalUrl, setApprovalUrl] = useState<string>();
  // A redirect chain can pass the return URL twice before the next render.
  const accessToken = useRef<string>(undefined);

  function clearPaypalState() {
    accessToken.current = undefined;
    setApprovalUrl(undefined);
  }

  async function onPressPaypal() {
    setIsLoading(true);
    const token = await PayPalMethod.generateToken();
    const order = token ? await PayPalMethod.createOrder(token) : undefined;
    accessToken.current = token;
    setApprovalUrl(payPalOrderOf({ data: order })?.approvalUrl);
    setIsLoading(false);
  }

  async function onUrlChange(url: string) {
    const decision = decisionAt(url);
    const token = accessToken.current;
    if (!decision || !token) return;
    clearPaypalState();
    if (
      decision.kind === 'approved' &&
      (await PayPalMethod.capturePayment(decision.orderId, token))
    ) {
      showAlert('Payment sucessfull === 104');
    }
  }

  return (
    <DemoPage title="PaypalPage">
      <Button title="DONE" disabled />
      <Button title="PayPal" busy={isLoading} onPress={() => void onPressPaypal()} />
      <PayPalApprovalView
        approvalUrl={approvalUrl}
        onUrlChange={(url) => void onUrlChange(url)}
        close={clearPaypalState}
      />
    </DemoPage>
  );
}
