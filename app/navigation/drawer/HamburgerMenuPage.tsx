import { useDrawerStatus } from '@react-navigation/drawer';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Logo from '@/assets/logo.svg';
import { Text } from '@/components/basics/Text';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { useSheet } from '@/components/overlays/useSheet';
import { IssueReportSheet } from '@/components/support/IssueReportSheet';
import { uxCamLogEvent } from '@/foundation/analytics/uxCamEvents';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, space } from '@/foundation/theme/tokens';
import { appBuildNumber, appVersion } from '@/platform/device';
import { useAuth } from '@/state/signInFlag';
import { GuestComponent } from './GuestComponent';
import { LoginComponent, LogoutRow } from './LoginComponent';
import { useLogout } from './useLogout';

/** The drawer's content. It stays mounted while the drawer is closed, and so do its sheets. */
export function HamburgerMenuPage() {
  const { localize } = useLocalization();
  const { isLoggedIn } = useAuth();
  const insets = useSafeAreaInsets();
  const isOpenMenu = useDrawerStatus() === 'open';
  const logout = useLogout();
  const report = useSheet();

  function onReportIssue() {
    uxCamLogEvent('hotjar_survey', { visited_screen: 'Hamburger' });
    report.open();
  }

  const panel = { isOpenMenu, onReportIssue };
  const edges = { paddingTop: insets.top, paddingBottom: insets.bottom, paddingLeft: insets.left };

  return (
    <View style={[styles.page, edges]}>
      <ScrollView
        bounces={false}
        persistentScrollbar
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.panel}
      >
        {isLoggedIn ? <LoginComponent {...panel} /> : <GuestComponent {...panel} />}
      </ScrollView>
      {isLoggedIn && <LogoutRow onLogoutClicked={logout.logOut} />}
      <View style={styles.footer}>
        <Logo width={89} height={20} aria-hidden />
        <Text variant="caption" tone="secondary">
          {`${localize.version} ${appVersion} (${appBuildNumber})`}
        </Text>
      </View>
      <PrimaryLoader visible={logout.pending} />
      <IssueReportSheet open={report.isOpen} onClose={report.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  panel: { paddingVertical: space.sm },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: space.lg,
    borderTopWidth: 1,
    borderTopColor: color.line,
  },
});
