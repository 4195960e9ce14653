import NetInfo from '@react-native-community/netinfo';

export interface NetworkState {
  /** Null while the phone does not know. */
  isConnected: boolean | null;
}

// Only the connection is read, so there is no need to probe an outside server.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const getNetworkState = (): Promise<NetworkState> => NetInfo.refresh();

/** Tells the present state, then every change. Returns the way to stop listening. */
export function onNetworkChange(listener: (state: NetworkState) => void): () => void {
  return NetInfo.addEventListener(listener);
}
