import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { useIssueReportOffered } from '@/components/support/useIssueReportOffered';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { DrawerList } from './DrawerList';
import { Greeting } from './Greeting';
import { guestEntries } from './menuEntries';

interface GuestComponentProps {
  isOpenMenu: boolean;
  onReportIssue: () => void;
}

/** The menu of a guest. */
export function GuestComponent({ isOpenMenu, onReportIssue }: GuestComponentProps) {
  const { localize } = useLocalization();
  const { navigate } = useNavigate();
  const offersReport = useIssueReportOffered(isOpenMenu);
  const texts = localize.drawerMenu.guest;

  return (
    <>
      <Greeting name="Guest">
        <Button
          title={localize.login.login}
          variant="secondary"
          size="small"
          onPress={() => navigate('Login')}
        />
      </Greeting>
      <Card tinted style={styles.invitation}>
        <View style={styles.words}>
          <Icon name="gem" size={32} tone="accent" strokeWidth={1.3} />
          <Text variant="subtitle" align="center">
            {texts.notMemberYet}
          </Text>
          <Text tone="secondary" align="center">
            {texts.joinNowManager.trim()}
          </Text>
        </View>
        <Button title={texts.joinUs} onPress={() => navigate('Register')} />
        <Text variant="caption" tone="secondary" align="center">
          {texts.freeTakesMinutes}
        </Text>
      </Card>
      <DrawerList
        DrawerData={guestEntries(localize.drawerMenu, offersReport)}
        onReportIssue={onReportIssue}
      />
    </>
  );
}

const styles = StyleSheet.create({
  invitation: { marginHorizontal: space.lg, marginBottom: space.md, paddingTop: space.xl },
  words: {
    maxWidth: 220,
    alignSelf: 'center',
    alignItems: 'center',
    gap: space.sm,
    marginBottom: space.xs,
  },
});
