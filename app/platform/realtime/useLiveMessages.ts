import { useEffect, useEffectEvent } from 'react';
import { listenToChannels, type LiveListener } from './realtime';

/** Listens while the component is mounted. Neither argument has to stay the same object. */
export function useLiveMessages(channels: readonly string[], onMessage: LiveListener) {
  const handleMessage = useEffectEvent(onMessage);
  // The service joins names by commas too, so no name holds one.
  const names = channels.join(',');
  useEffect(
    () => listenToChannels(names.split(',').filter(Boolean), (...event) => handleMessage(...event)),
    [names],
  );
}
