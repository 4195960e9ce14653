import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Icon } from '@/components/basics/Icon';
import { IconButton } from '@/components/basics/IconButton';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { ListRow } from '@/components/content/ListRow';
import { useIssueReportOffered } from '@/components/support/useIssueReportOffered';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { Destination } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { getFirstName } from '@/foundation/storage/accessors';
import { color, radius, space } from '@/foundation/theme/tokens';
import { EditProfileDataAction } from '@/state/actions/account';
import { useOnAnySuccess } from '@/state/listening';
import { DrawerList } from './DrawerList';
import { FastBuyRow } from './FastBuyRow';
import { Greeting } from './Greeting';
import { customerEntries, customerLinks } from './menuEntries';

interface LoginComponentProps {
  isOpenMenu: boolean;
  onReportIssue: () => void;
}

/** The menu of a customer. */
export function LoginComponent({ isOpenMenu, onReportIssue }: LoginComponentProps) {
  const { drawerMenu } = useLocalization().localize;
  const { account, orders } = drawerMenu.loggedIn;
  const { closeDrawer } = useNavigate();
  const offersReport = useIssueReportOffered(isOpenMenu);
  const firstName = useFirstName();

  return (
    <>
      <Greeting name={firstName} monogram>
        <IconButton
          icon="close"
          label="Close"
          size={22}
          style={styles.close}
          onPress={closeDrawer}
        />
      </Greeting>
      <FastBuyRow isOpenMenu={isOpenMenu} />
      <View style={styles.shortcuts}>
        <Shortcut icon="user" title={account.name} opens={['Account']} />
        <Shortcut icon="box" title={orders.orderHistory} opens={['OrderHistory']} />
      </View>
      <DrawerList DrawerData={customerEntries(drawerMenu)} onReportIssue={onReportIssue} />
      <Divider style={styles.divider} />
      <DrawerList
        DrawerData={customerLinks(drawerMenu, offersReport)}
        onReportIssue={onReportIssue}
      />
    </>
  );
}

/** Stands under the scrolling menu, so that a low screen shows it too. */
export function LogoutRow({ onLogoutClicked }: { onLogoutClicked: () => void }) {
  const { account } = useLocalization().localize.drawerMenu.loggedIn;
  return (
    <>
      <Divider />
      <ListRow
        icon="logout"
        title={account.logout}
        titleVariant="bodyStrong"
        trailing={null}
        onPress={onLogoutClicked}
      />
    </>
  );
}

/** Read again on each return to the tabs, because the profile page can change it. */
function useFirstName() {
  const [firstName, setFirstName] = useState('');
  const read = () => void getFirstName().then((stored) => stored && setFirstName(stored));
  useOnFocus(read);
  // A new name may be saved after the profile page has been left.
  useOnAnySuccess(EditProfileDataAction, read);
  return firstName;
}

function Shortcut({ icon, title, opens }: { icon: IconName; title: string; opens: Destination }) {
  const { navigate } = useNavigate();
  return (
    <Touchable feedback="sink" style={styles.shortcut} onPress={() => navigate(...opens)}>
      <Icon name={icon} size={22} />
      <Text variant="bodyStrong">{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  close: { marginRight: -space.md },
  shortcuts: {
    flexDirection: 'row',
    gap: space.md,
    marginHorizontal: space.lg,
    marginVertical: space.md,
  },
  shortcut: {
    flex: 1,
    gap: space.sm,
    padding: space.md,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.lg,
  },
  divider: { marginHorizontal: space.lg, marginVertical: space.sm },
});
