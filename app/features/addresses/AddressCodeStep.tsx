import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { AddressOTPVerifyBottomSheet } from './AddressOTPVerifyBottomSheet';
import type { AddressCode } from './useAddressCode';

export function AddressCodeStep({ code }: { code: AddressCode }) {
  if (code.recipient === undefined) return <PrimaryLoader visible={code.isRequesting} />;
  return (
    <AddressOTPVerifyBottomSheet
      addressType="shipping address"
      userEmail={code.recipient}
      busy={code.isVerifying}
      error={code.problem}
      onPressVerifyOTP={code.verify}
      onPressResendOtp={code.resend}
      onPressRbSheetClose={code.cancel}
    />
  );
}
