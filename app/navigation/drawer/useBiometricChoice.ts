import { useState } from 'react';
import { getFingerPrintLogin, setFingerPrintLogin } from '@/foundation/storage/accessors';
import { removeFingerPrintLogin } from '@/foundation/storage/removers';

type Step = { dialog?: 'question' | 'result'; enables: boolean };

/** Switches biometric sign-in on or off, after a question. Gives the two dialogs their props. */
export function useBiometricChoice() {
  const [{ dialog, enables }, setStep] = useState<Step>({ enables: true });
  const closeModal = () => setStep({ enables });

  async function ask() {
    setStep({ dialog: 'question', enables: !(await getFingerPrintLogin()) });
  }

  async function storeBiometricValue() {
    await (enables ? setFingerPrintLogin('BiometricLoginEnable') : removeFingerPrintLogin());
    setStep({ dialog: 'result', enables });
  }

  return {
    ask,
    question: {
      modalVisible: dialog === 'question',
      statusText: enables ? 'Enable' : 'Disable',
      okBtn: () => void storeBiometricValue(),
      closeModal,
    },
    result: {
      modalVisible: dialog === 'result',
      statusText: enables ? 'Enabled' : 'Disabled',
      closeModal,
    },
  };
}
