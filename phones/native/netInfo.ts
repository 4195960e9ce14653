/* What the phone says about its connection. */
import type { Device } from './device.ts';
import { standIn } from './standIn.ts';

export function createNetInfo({ system, network, emit }: Device) {
  function state() {
    const isConnected = network.isOnline();
    // Only Android knows more than whether there is a connection.
    const reach = system === 'android' && { isInternetReachable: isConnected };
    return { type: isConnected ? 'wifi' : 'none', isConnected, details: {}, ...reach };
  }

  return {
    module: standIn({ getCurrentState: async () => state() }),
    /** Requests fail while the phone is offline, and those under way break. */
    setOnline(isOnline: boolean) {
      network.setOnline(isOnline);
      emit('netInfo.networkStatusDidChange', state());
    },
  };
}
