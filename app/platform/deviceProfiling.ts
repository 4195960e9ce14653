import { note } from './journal';
import { newUuid } from './uuid';
import { vendorSdk } from './vendorSdk';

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

/** The fraud check's view of the device. */
export const deviceProfiling = vendorSdk('MarvixDeviceProfiling', developmentProfiling);
