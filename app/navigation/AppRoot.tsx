import { useEffect } from 'react';
import { enableFreeze } from 'react-native-screens';
import { Provider } from 'react-redux';
import { startReporting } from '@/foundation/analytics/startReporting';
import type { Place } from '@/foundation/navigation/routes';
import { lockPortrait } from '@/platform/orientation';
import type { AppStore } from '@/state/storeTypes';
import { Routes } from './start/Routes';

type Props = {
  store: AppStore;
  /** Opens in place of the first page. */
  startAt?: Place;
};

export function AppRoot({ store, startAt }: Props) {
  useEffect(() => {
    startReporting();
    enableFreeze(true);
    lockPortrait();
  }, []);

  return (
    <Provider store={store}>
      <Routes startAt={startAt} />
    </Provider>
  );
}
