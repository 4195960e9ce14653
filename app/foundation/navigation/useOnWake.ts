import { useEffect, useEffectEvent } from 'react';
import { useAppState } from '@/foundation/hooks/useAppState';
import { onReconnect } from '@/platform/reconnect';
import { useNavigate } from './useNavigate';

/** Calls back when the app is active or online again on this screen, which may have missed messages. */
export function useOnWake(listener: () => void) {
  const { isInFront } = useNavigate();
  const appState = useAppState();
  const onWake = useEffectEvent(() => isInFront() && listener());

  useEffect(() => {
    if (appState === 'active') onWake();
  }, [appState]);

  useEffect(() => onReconnect(() => onWake()), []);
}
