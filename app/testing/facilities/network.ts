import { act } from 'react';
import type { NetworkState } from '@/platform/network';

const listeners = new Set<(state: NetworkState) => void>();
let state: NetworkState = { isConnected: true };
let isReadable = true;

export const netInfo = {
  configure() {},
  async refresh() {
    if (!isReadable) throw new Error('The network state cannot be read.');
    return state;
  },
  addEventListener(listener: (state: NetworkState) => void) {
    listeners.add(listener);
    listener(state);
    return () => void listeners.delete(listener);
  },
};

/** With `unnoticed` no listener hears of the change: only asking shows it. */
export async function setConnected(isConnected: boolean | null, { unnoticed = false } = {}) {
  state = { isConnected };
  if (!unnoticed) await act(async () => listeners.forEach((listener) => listener(state)));
}

export function failNetworkReadings() {
  isReadable = false;
}

export function resetNetwork() {
  state = { isConnected: true };
  isReadable = true;
}
