import { requireOptionalNativeModule } from 'expo';
import { note } from './journal';
import { newUuid } from './uuid';

interface DeviceProfiling {
  /** Profiles the device under a shopper's id, and resolves with a session id or with nothing. */
  profileDevice(id: string): Promise<string | null | undefined>;
}

const developmentProfiling: DeviceProfiling = {
  async profileDevice(id) {
    const sessionId = `development-${newUuid()}`;
    note('deviceProfiling', 'profileDevice', id, sessionId);
    return sessionId;
  },
};

/** The fraud check's view of the device, through the native module that a deployment adds. */
export const deviceProfiling =
  requireOptionalNativeModule<DeviceProfiling>('MarvixDeviceProfiling') ?? developmentProfiling;
