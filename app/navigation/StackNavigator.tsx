import { NavigationContainer, type Theme } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { OverlayLayer } from '@/components/overlays/OverlayLayer';
import { navigationRef } from '@/foundation/navigation/navigationService';
import { type FirstPage, stateShowing } from '@/foundation/navigation/places';
import type { Place } from '@/foundation/navigation/routes';
import type { UpdateMaintenanceConfig } from '@/foundation/records/session';
import {
  getCheckUpdateAvailableLater,
  setCheckUpdateAvailableLater,
} from '@/foundation/storage/accessors';
import { appVersion, isIOS } from '@/platform/device';
import { lockPortrait } from '@/platform/orientation';
import { redirectAppsPlayStore } from '@/services/startUp/updateCheck';
import { DeepLinkConfig } from './deepLinks/DeepLinkConfig';
import { BusyPage } from './routes/BusyPage';
import { RootStack } from './routes/RootStack';
import { readFirstPage } from './start/useStoredFlags';
import { UpdateAvailablePage } from './update/UpdateAvailablePage';
import { updateOnOffer } from './update/updateRule';
import { useEntrances } from './useEntrances';
import { useScreenViews } from './useScreenViews';

type Props = {
  initialRouteName: FirstPage;
  theme: Theme;
  CheckAppUpdateAvailableData?: UpdateMaintenanceConfig | null;
  startAt?: Place;
};

/** All pages of the app, or in their stead the update prompt. */
export function StackNavigator({
  initialRouteName,
  theme,
  CheckAppUpdateAvailableData,
  startAt,
}: Props) {
  const [firstPage, setFirstPage] = useState(initialRouteName);
  const [hasDeclined, setHasDeclined] = useState<boolean>();
  const entrances = useEntrances(firstPage);
  const screenViews = useScreenViews();

  useEffect(() => {
    lockPortrait();
    void getCheckUpdateAvailableLater().then((later) => setHasDeclined(later === 'updateLater'));
  }, []);

  async function decline() {
    await setCheckUpdateAvailableLater('updateLater');
    // A prompt that came late may have come after the walkthrough.
    setFirstPage(await readFirstPage());
    setHasDeclined(true);
  }

  function onReady() {
    entrances.forgetWaitingState();
    screenViews.noteFirstPage();
  }

  if (hasDeclined === undefined || !entrances.isLaunchKnown) return <BusyPage />;

  const update = updateOnOffer(CheckAppUpdateAvailableData, { version: appVersion, isIOS });
  const isSkipped = hasDeclined || entrances.cameByShortcut;

  return (
    <>
      <StatusBar barStyle={theme.dark ? 'light-content' : 'dark-content'} />
      {update === 'forced' || (update === 'optional' && !isSkipped) ? (
        <UpdateAvailablePage
          forceUpdate={update === 'forced'}
          noThankButtonStatus={decline}
          updateButtonStatus={redirectAppsPlayStore}
        />
      ) : (
        <NavigationContainer
          ref={navigationRef}
          theme={theme}
          linking={DeepLinkConfig}
          documentTitle={{ enabled: false }}
          initialState={entrances.waitingState ?? stateShowing(startAt ?? { name: firstPage })}
          onReady={onReady}
          onStateChange={screenViews.noteChange}
        >
          <OverlayLayer>
            <RootStack />
          </OverlayLayer>
        </NavigationContainer>
      )}
    </>
  );
}
