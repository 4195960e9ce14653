import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { WebPage } from '@/components/content/WebPage';
import { DialogView } from '@/components/overlays/DialogView';
import { Overlay } from '@/components/overlays/Overlay';
import { PayPalMark } from '@/features/paymentCards/PayPalMark';
import { entrance } from '@/foundation/theme/motion';
import { color, space } from '@/foundation/theme/tokens';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import type { PayPal } from './usePayPal';

/** PayPal's approval page, over the whole screen while an order waits for the shopper. */
export function PayPalApprovalView({
  approvalUrl,
  onUrlChange,
  close,
}: Pick<PayPal, 'approvalUrl' | 'onUrlChange' | 'close'>) {
  const [isLoading, setIsLoading] = useState(false);
  if (!approvalUrl) return null;

  const header = (
    <View style={styles.header}>
      <Button ref={takeScreenReaderFocus} variant="link" title="Closed" onPress={close} />
      <View style={styles.fill} />
      {isLoading && <ActivityIndicator aria-hidden color={color.accent} />}
      <PayPalMark />
    </View>
  );
  return (
    <Overlay kind="modal" onBack={close}>
      <DialogView label="PayPal" style={[styles.fill, entrance('rise')]}>
        <Screen header={header}>
          <Divider />
          <WebPage
            url={approvalUrl}
            title="PayPal"
            onAddressChange={onUrlChange}
            onLoadingChange={setIsLoading}
          />
        </Screen>
      </DialogView>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: space.md, marginHorizontal: space.lg },
});
