import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import MaintenancePicture from '@/assets/illustrations/maintenance.svg';
import { Notice } from '@/components/content/Notice';
import { useAppState } from '@/foundation/hooks/useAppState';
import { color, space } from '@/foundation/theme/tokens';
import { checkAndRefreshUser } from '@/services/startUp/sessionCheck';

/** Phones keep apps in memory for days, so it asks again whenever the shopper comes back. */
export function UnderMaintenancePage() {
  const { height } = useWindowDimensions();
  const appState = useAppState();

  useEffect(() => {
    if (appState === 'active') void checkAndRefreshUser();
  }, [appState]);

  return (
    <View style={[styles.page, { paddingTop: height / 4 }]}>
      <Notice
        illustration={<MaintenancePicture />}
        title="Hang on! We are under maintenance"
        message={"We'll be back up and running\nagain shortly"}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: space.lg, backgroundColor: color.surface },
});
