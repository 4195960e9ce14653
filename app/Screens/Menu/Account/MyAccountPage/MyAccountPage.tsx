/*
 * Lays out the account menu as groups of rows. `accountMenu` supplies the sections in the current
 * language, each becomes a `MyAccountWidget`, and the widget chooses the kind of row for each
 * entry. The page holds no state, so changing the menu means changing that data and not this code.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/content/ListRow';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { AccountHeader } from '../AccountHeader';
import { RowGroup } from '../RowGroup';
import { accountMenu, type AccountMenuEntry, type AccountMenuSection } from './accountMenu';

export function MyAccountPage() {
  const { localize } = useLocalization();
  return (
    <Screen
      scroll
      narrow
      background="page"
      header={<AccountHeader title={localize.account.myAccount} />}
    >
      {accountMenu(localize).map((section) => (
        <MyAccountWidget key={section.title} {...section} />
      ))}
    </Screen>
  );
}

/**
 * Whether `page` is set decides the row: `['Profile']` is spread into `navigate('Profile')`, and
 * an entry without one gets a row that cannot be pressed. Texts serve as keys, so they must differ
 * within a section.
 */
function MyAccountWidget({ title, data }: AccountMenuSection) {
  const { navigate } = useNavigate();
  return (
    <RowGroup title={title}>
      {data.map(({ text, icon, page }) =>
        page ? (
          <ListRow key={text} title={text} icon={icon} onPress={() => navigate(...page)} />
        ) : (
          <PlainRow key={text} text={text} icon={icon} />
        ),
      )}
    </RowGroup>
  );
}

function PlainRow({ text, icon }: AccountMenuEntry) {
  return (
    <View style={styles.row}>
      <Icon name={icon} size={22} tone="muted" />
      <Text tone="secondary">{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, padding: space.lg },
});
