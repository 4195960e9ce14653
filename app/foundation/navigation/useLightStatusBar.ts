import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

/**
 * Light status bar icons while a dark view is mounted. On iOS the root stack's route owns the
 * status bar, so `<StatusBar>` has no effect there.
 */
export function useLightStatusBar() {
  const navigation = use(NavigationContext);

  useEffect(() => {
    let root = navigation;
    while (root?.getParent()) root = root.getParent();
    root?.setOptions({ statusBarStyle: 'light' });
    return () => root?.setOptions({ statusBarStyle: 'dark' });
  }, [navigation]);
}
