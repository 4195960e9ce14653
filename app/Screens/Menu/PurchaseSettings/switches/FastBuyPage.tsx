import { StyleSheet } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { ListRow } from '@/components/content/ListRow';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius } from '@/foundation/theme/tokens';
import { FAST_BUY } from '../purchaseFeatures';
import { FeatureSettings } from './FeatureSettings';
import { useFastBuySettings } from './useFastBuySettings';

export function FastBuyPage() {
  const { about } = useLocalization().localize.drawerMenu.loggedIn;
  const { goBack, navigate } = useNavigate();
  const featureSwitch = useFastBuySettings();

  return (
    <Screen
      scroll
      narrow
      background="page"
      header={<ProductHeaderWidget title="Fast Buy" isHomeApi={false} onPressBack={goBack} />}
      footer={
        <BottomNavigate
          title="FAQ"
          onPress={() => navigate('StaticWeb', { title: about.faq, link: AppLinks.faq })}
        />
      }
    >
      <FeatureSettings feature={FAST_BUY} featureSwitch={featureSwitch} />
    </Screen>
  );
}

function BottomNavigate({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <ListRow
      title={title}
      titleVariant="bodyStrong"
      feedback="sink"
      style={styles.row}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, borderRadius: radius.md, backgroundColor: color.fill },
});
