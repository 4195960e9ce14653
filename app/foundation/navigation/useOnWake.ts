import { useEffect, useEffectEvent } from 'react';
import { useAppState } from '@/foundation/hooks/useAppState';
import { useNavigate } from './useNavigate';

/** The app has returned to the foreground on this screen, which may have missed live messages. */
export function useOnWake(listener: () => void) {
  const { isInFront } = useNavigate();
  const appState = useAppState();
  const onWake = useEffectEvent(() => isInFront() && listener());
  useEffect(() => {
    if (appState === 'active') onWake();
  }, [appState]);
}
