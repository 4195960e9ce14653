import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { RetryButton } from '@/components/buttons/RetryButton';
import { Switch } from '@/components/choices/Switch';
import { Spinner } from '@/components/content/Spinner';
import { HelpButton } from '@/components/overlays/HelpButton';
import { useSheet } from '@/components/overlays/useSheet';
import { EnableFastBuySheet } from '@/features/fastBuy/EnableFastBuySheet';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { useFastBuySwitch } from './useFastBuySwitch';

const HELP_MS = 5000;

export function FastBuyRow({ isOpenMenu }: { isOpenMenu: boolean }) {
  const title = useLocalization().localize.drawerMenu.loggedIn.fastBuy;
  const { closeDrawer } = useNavigate();
  const fastBuy = useFastBuySwitch(isOpenMenu);
  const hint = useSheet();

  function onPressToggleSwitch(enabled: boolean) {
    if (fastBuy.isSetUp || !enabled) return fastBuy.turn(enabled);
    closeDrawer();
    hint.open();
  }

  function control() {
    if (fastBuy.isLoading) return <Spinner />;
    if (fastBuy.hasFailed) {
      return (
        <RetryButton
          label={`Try Again, ${title}`}
          variant="link"
          size="small"
          onPress={fastBuy.retry}
        />
      );
    }
    return (
      <Switch
        label={title}
        value={fastBuy.isOn}
        disabled={fastBuy.isTurning}
        onChange={onPressToggleSwitch}
      />
    );
  }

  return (
    <Card tinted flush style={styles.row}>
      <Icon name="bolt" size={22} tone="accent" filled />
      <Text variant="bodyStrong" style={styles.title}>
        {title}
      </Text>
      <HelpButton
        icon="info"
        label={`About ${title}`}
        size={16}
        text="Fast Buy lets you check out with just a tap!"
        showFor={HELP_MS}
        closeOnPressOutside
        style={styles.help}
      />
      <View style={styles.control}>{control()}</View>
      <EnableFastBuySheet open={hint.isOpen} onClose={hint.close} />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: space.lg,
    paddingHorizontal: space.md,
  },
  title: { marginLeft: space.sm },
  help: { marginLeft: -space.sm },
  control: { flex: 1, alignItems: 'flex-end' },
});
