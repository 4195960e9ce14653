import { useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** The latest change of the app's state: nothing at mount, so "active" means a real return. */
export function useAppState(): AppStateStatus | undefined {
  const [appState, setAppState] = useState<AppStateStatus>();
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setAppState);
    return () => subscription.remove();
  }, []);
  return appState;
}
