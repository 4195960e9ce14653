import { useEffect } from 'react';
import { UiRoot } from '@/components/overlays/UiRoot';
import { showPurchaseMessage } from '@/foundation/messages/messages';
import type { Place } from '@/foundation/navigation/routes';
import { ThemeSwitch, useSwitchableTheme } from '@/foundation/theme/navigationTheme';
import { BusyPage } from '@/navigation/routes/BusyPage';
import { StackNavigator } from '@/navigation/StackNavigator';
import { useEntrances } from '@/navigation/useEntrances';
import { takeKeptMessage } from '@/platform/keptMessage';
import { hideSplash } from '@/platform/splash';
import { useKeptPurchasesInDoubt } from '@/state/purchasesInDoubt';
import { NoInternetAvailable } from './NoInternetAvailable';
import { UnderMaintenancePage } from './UnderMaintenancePage';
import { useShopperIdentity } from './useShopperIdentity';
import { useStartUp } from './useStartUp';
import { useStoredFlags } from './useStoredFlags';

/** The gate between the splash and the shop. It is above `UiRoot`, which waits for the fonts. */
export function Routes({ startAt }: { startAt?: Place }) {
  useShopperIdentity();
  useKeptPurchasesInDoubt();
  const flags = useStoredFlags();
  const entrances = useEntrances();
  const { isWaiting, configuration, isOnline, tryAgain } = useStartUp(startAt);
  const { theme, themeSwitch } = useSwitchableTheme();

  return (
    <UiRoot>
      {!flags || isWaiting ? (
        <BusyPage />
      ) : (
        <ThemeSwitch value={themeSwitch}>
          {configuration?.data?.underMaintanance ? (
            <UnderMaintenancePage />
          ) : (
            <StackNavigator
              initialRouteName={flags.firstPage}
              theme={theme}
              CheckAppUpdateAvailableData={configuration}
              startAt={startAt}
              entrances={entrances}
            />
          )}
          <NoInternetAvailable openRbSheet={isOnline} onPressTryAgain={tryAgain} />
          <FirstPageShown />
        </ThemeSwitch>
      )}
    </UiRoot>
  );
}

function FirstPageShown() {
  useEffect(() => {
    void hideSplash();
    void takeKeptMessage().then((message) => message && showPurchaseMessage(message));
  }, []);
  return null;
}
