import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showSnackbar } from '@/foundation/messages/messages';
import { setOffline } from '@/foundation/messages/offline';
import { type NetworkState, onNetworkChange } from '@/platform/network';
import { checkNetworkState } from '@/services/startUp/phoneCheck';

/** Whether the phone is connected. A phone that does not know is not. */
export function useConnection({ onReturn }: { onReturn: () => void }) {
  const [isOnline, setIsOnline] = useState(true);
  const wasOnline = useRef(true);

  function take({ isConnected }: NetworkState) {
    if (isConnected && !wasOnline.current) onReturn();
    wasOnline.current = isConnected === true;
    setIsOnline(wasOnline.current);
    setOffline(!wasOnline.current);
  }

  const onChange = useEffectEvent(take);
  useEffect(() => onNetworkChange((state) => onChange(state)), []);
  useEffect(() => () => setOffline(false), []);

  function tryAgain() {
    const tellOffline = () => showSnackbar('No Internet connection Available', { maxLines: 2 });
    checkNetworkState().then((state) => {
      take(state);
      if (!state.isConnected) tellOffline();
    }, tellOffline);
  }

  return { isOnline, tryAgain };
}
