import { isIOS } from './device';

/** What the shopper knows the phone's biometric check as. */
export const biometricName = isIOS ? 'Face ID' : 'Fingerprint';
