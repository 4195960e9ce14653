import { StyleSheet } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { Picture } from '@/components/media/Picture';
import { AuctionHeaderWidget } from '@/features/auctionHeader/AuctionHeaderWidget';
import { AuctionTabButtonWidget } from '@/features/auctionHeader/AuctionTabButtonWidget';
import { tabsWithout } from '@/features/auctionHeader/auctionTabs';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius, space } from '@/foundation/theme/tokens';
import { useAuth } from '@/state/signInFlag';
import { AUTO_PAY } from '../purchaseFeatures';
import { FeatureSettings } from './FeatureSettings';
import { useAutoPaySettings } from './useAutoPaySettings';
import type { FeatureSwitch } from './useFeatureSwitch';

const AutoPayTabEntries = tabsWithout('Auto Pay').map((tab) =>
  tab.name === 'How It Works' ? { ...tab, title: 'How It Works?' } : tab,
);

const header = <AuctionHeaderWidget title="AutoPay" />;

/** In the Auctions tab this page has no login gate, and it outlives a sign-out. */
export function AutoPayPage() {
  return useAuth().isLoggedIn ? <CustomerPage /> : <GuestPage />;
}

function CustomerPage() {
  const { featureSwitch, banner } = useAutoPaySettings();

  return (
    <Screen
      scroll
      narrow
      background="page"
      header={header}
      footer={featureSwitch.status && <BottomButtonAutoPay featureSwitch={featureSwitch} />}
    >
      <AuctionTabButtonWidget data={AutoPayTabEntries} style={styles.strip} />
      <FeatureSettings feature={AUTO_PAY} featureSwitch={featureSwitch} />
      {banner?.data?.image ? (
        <Picture
          uri={banner.data.image}
          label={`Auto Pay is ${banner.type === 'enable' ? 'on' : 'off'}`}
          aspectRatio={Number(banner.aspectRatio) || undefined}
          fit="contain"
          radius={radius.lg}
        />
      ) : null}
    </Screen>
  );
}

function BottomButtonAutoPay({ featureSwitch }: { featureSwitch: FeatureSwitch }) {
  const { busy, toggle } = featureSwitch;
  const isOn = featureSwitch.isOn === true;

  return (
    <Button
      title={isOn ? 'Disable AutoPay' : 'Enable AutoPay'}
      variant={isOn ? 'secondary' : 'primary'}
      busy={busy}
      onPress={toggle}
    />
  );
}

function GuestPage() {
  const { navigate } = useNavigate();
  return (
    <Screen header={header}>
      <EmptyState icon="lock" title="Sign in to set up Auto Pay">
        <Button title="Sign In" onPress={() => navigate('Login')} />
      </EmptyState>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // From edge to edge, as on the other auction pages.
  strip: { marginHorizontal: -space.lg, backgroundColor: color.page },
});
