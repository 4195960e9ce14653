import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { getCustomerNumber } from '@/foundation/storage/accessors';
import { deviceProfiling } from './deviceProfiling';
import { newUuid } from './uuid';

let guestId: string | undefined;

async function profileShopper() {
  guestId ??= newUuid();
  return deviceProfiling?.profileDevice((await getCustomerNumber()) || guestId);
}

/**
 * The `signifydFingerprint` of an order: empty until profiling has answered, and without its SDK.
 * The device is profiled anew each time the screen comes to the front.
 */
export function useDeviceFingerprint() {
  const [fingerprint, setFingerprint] = useState('');
  useFocusEffect(
    useCallback(() => {
      profileShopper()
        .then((sessionId) => sessionId && setFingerprint(sessionId))
        .catch(() => {});
    }, []),
  );
  return fingerprint;
}
