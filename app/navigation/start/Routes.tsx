import { useEffect } from 'react';
import type { Place } from '@/foundation/navigation/routes';
import { ThemeSwitch, useSwitchableTheme } from '@/foundation/theme/navigationTheme';
import { BusyPage } from '@/navigation/routes/BusyPage';
import { StackNavigator } from '@/navigation/StackNavigator';
import { hideSplash } from '@/platform/splash';
import { NoInternetAvailable } from './NoInternetAvailable';
import { UnderMaintenancePage } from './UnderMaintenancePage';
import { useShopperIdentity } from './useShopperIdentity';
import { useStartUp } from './useStartUp';
import { useStoredFlags } from './useStoredFlags';

/** The gate between the splash and the shop. */
export function Routes({ startAt }: { startAt?: Place }) {
  useShopperIdentity();
  const flags = useStoredFlags();
  const { isWaiting, configuration, isOnline, tryAgain } = useStartUp();
  const { theme, themeSwitch } = useSwitchableTheme();
  const isReady = flags !== undefined && !isWaiting;

  useEffect(() => {
    if (isReady) hideSplash();
  }, [isReady]);

  if (!isReady) return <BusyPage />;

  return (
    <ThemeSwitch value={themeSwitch}>
      {configuration?.data?.underMaintanance ? (
        <UnderMaintenancePage />
      ) : (
        <StackNavigator
          initialRouteName={flags.firstPage}
          theme={theme}
          CheckAppUpdateAvailableData={configuration}
          startAt={startAt}
        />
      )}
      <NoInternetAvailable openRbSheet={isOnline} onPressTryAgain={tryAgain} />
    </ThemeSwitch>
  );
}
