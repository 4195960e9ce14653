import { StyleSheet, useWindowDimensions, View } from 'react-native';
import MaintenancePicture from '@/assets/illustrations/maintenance.svg';
import { Notice } from '@/components/content/Notice';
import { color, space } from '@/foundation/theme/tokens';

export function UnderMaintenancePage() {
  const { height } = useWindowDimensions();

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
