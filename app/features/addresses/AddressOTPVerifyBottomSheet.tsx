import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { FieldError } from '@/components/fields/FieldError';
import { Sheet } from '@/components/overlays/Sheet';
import { useNow } from '@/foundation/hooks/useNow';
import { CODE_LENGTH, CodeInput } from './CodeInput';

const RESEND_SECONDS = 60;

interface AddressOTPVerifyBottomSheetProps {
  /** Where the code went: an e-mail address or a phone number. */
  userEmail: string;
  addressType: string;
  busy: boolean;
  /** Why the last code was not accepted. */
  error?: string;
  onPressVerifyOTP: (code: string) => void;
  onPressResendOtp: () => void;
  onPressRbSheetClose: () => void;
}

/** Mount it for one opening: the digits and the countdown start anew with it. */
export function AddressOTPVerifyBottomSheet({
  userEmail,
  addressType,
  busy,
  error,
  onPressVerifyOTP,
  onPressResendOtp,
  onPressRbSheetClose,
}: AddressOTPVerifyBottomSheetProps) {
  const [code, setCode] = useState('');

  return (
    <Sheet
      open
      title="OTP Verification"
      closeOnDragDown={false}
      closeOnPressMask={false}
      footer={
        <Button
          title="Verify"
          disabled={code.length < CODE_LENGTH}
          busy={busy}
          onPress={() => onPressVerifyOTP(code)}
        />
      }
      onClose={onPressRbSheetClose}
    >
      <Text tone="secondary">
        Enter OTP received on{' '}
        <Text variant="bodyStrong" tone="ink">
          {userEmail}
        </Text>{' '}
        to add {addressType}
      </Text>
      <CodeInput code={code} onChange={setCode} />
      <FieldError error={error} />
      <Resend onPress={onPressResendOtp} />
    </Sheet>
  );
}

/** Reads the clock instead of counting ticks, which stop while the customer reads their mail. */
function Resend({ onPress }: { onPress: () => void }) {
  const now = useNow();
  const [sentAt, setSentAt] = useState(now);
  const secondsLeft = RESEND_SECONDS - Math.round((now - sentAt) / 1000);

  function onPressResendOTP() {
    setSentAt(now);
    onPress();
  }

  return (
    <View style={styles.resend}>
      {secondsLeft > 0 ? (
        <Text tone="secondary" tabular>
          Resend OTP in {secondsLeft} Sec
        </Text>
      ) : (
        <Button title="Resend OTP" variant="link" size="medium" onPress={onPressResendOTP} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  resend: { height: 40, alignItems: 'center', justifyContent: 'center' },
});
