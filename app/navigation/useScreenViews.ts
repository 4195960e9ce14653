import { useRef } from 'react';
import { logScreenViewEvent } from '@/foundation/analytics/firebaseEvents';
import { uxCamTagScreen } from '@/foundation/analytics/uxCamEvents';
import { navigationRef } from '@/foundation/navigation/navigationService';
import { getCustomerNumber } from '@/foundation/storage/accessors';

async function reportScreenView(name: string) {
  const customerNumber = (await getCustomerNumber()) ?? '';
  void logScreenViewEvent({ screen_name: name, screen_class: name, cx_id: customerNumber });
  uxCamTagScreen(name);
}

/** Reports each change of the page in front, by route name. The first page is no change. */
export function useScreenViews() {
  const shown = useRef<string>(undefined);

  function noteFirstPage() {
    shown.current = navigationRef.getCurrentRoute()?.name;
  }

  function noteChange() {
    const name = navigationRef.getCurrentRoute()?.name;
    if (name && name !== shown.current) void reportScreenView(name);
    shown.current = name;
  }

  return { noteFirstPage, noteChange };
}
