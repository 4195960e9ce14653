import { NavigationContainer, type Theme } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { Overlay } from '@/components/overlays/Overlay';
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
import { UpdateAvailablePage } from './update/UpdateAvailablePage';
import { updateOnOffer } from './update/updateRule';
import type { Entrances } from './useEntrances';
import { useScreenViews } from './useScreenViews';

type Props = {
  initialRouteName: FirstPage;
  theme: Theme;
  CheckAppUpdateAvailableData?: UpdateMaintenanceConfig | null;
  startAt?: Place;
  entrances: Entrances;
};

/** All pages of the app, and the update prompt: in their stead, or over them if it comes late. */
export function StackNavigator({
  initialRouteName,
  theme,
  CheckAppUpdateAvailableData,
  startAt,
  entrances,
}: Props) {
  const [arePagesOpen, setArePagesOpen] = useState(false);
  const [hasDeclined, setHasDeclined] = useState<boolean>();
  const screenViews = useScreenViews();

  useEffect(() => {
    lockPortrait();
    void getCheckUpdateAvailableLater().then((later) => setHasDeclined(later === 'updateLater'));
  }, []);

  async function decline() {
    await setCheckUpdateAvailableLater('updateLater');
    setHasDeclined(true);
  }

  function onReady() {
    setArePagesOpen(true);
    entrances.noteOpening();
    screenViews.noteFirstPage();
  }

  if (hasDeclined === undefined || !entrances.isLaunchKnown) return <BusyPage />;

  const update = updateOnOffer(CheckAppUpdateAvailableData, { version: appVersion, isIOS });
  const isSkipped = hasDeclined || entrances.cameByShortcut;
  const isOffered = update === 'optional' && !isSkipped;
  const place = entrances.waitingPlace ?? startAt ?? { name: initialRouteName };
  const beneath = entrances.cameByShortcut ? initialRouteName : undefined;
  const prompt = (
    <UpdateAvailablePage
      forceUpdate={update === 'forced'}
      noThankButtonStatus={decline}
      updateButtonStatus={redirectAppsPlayStore}
    />
  );

  return (
    <>
      <StatusBar barStyle={theme.dark ? 'light-content' : 'dark-content'} />
      {update === 'forced' || (isOffered && !arePagesOpen) ? (
        prompt
      ) : (
        <NavigationContainer
          ref={navigationRef}
          theme={theme}
          linking={DeepLinkConfig}
          documentTitle={{ enabled: false }}
          initialState={stateShowing(place, beneath)}
          onReady={onReady}
          onStateChange={screenViews.noteChange}
        >
          <OverlayLayer>
            <RootStack />
          </OverlayLayer>
        </NavigationContainer>
      )}
      {isOffered && arePagesOpen && (
        <Overlay kind="modal" onBack={decline}>
          {prompt}
        </Overlay>
      )}
    </>
  );
}
