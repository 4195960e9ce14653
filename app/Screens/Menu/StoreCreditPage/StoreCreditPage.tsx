import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { FailedState } from '@/components/content/EmptyState';
import { ListRow } from '@/components/content/ListRow';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { AppLinks } from '@/foundation/constants/retailer';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius, space, textStyle } from '@/foundation/theme/tokens';
import { useStoreCredit } from './useStoreCredit';

const TERMS = { title: 'Terms & Conditions', link: AppLinks.termsConditions };

export function StoreCreditPage() {
  const { storeCredit } = useLocalization().localize;
  const { goBack, navigate } = useNavigate();
  const { balance, isLoading, failed, reload } = useStoreCredit();
  useSpokenChanges(balance);

  return (
    <Screen
      scroll
      narrow
      header={
        <ProductHeaderWidget
          title={storeCredit.storeCredit}
          isHomeApi={false}
          onPressBack={goBack}
        />
      }
    >
      {failed ? (
        <FailedState onRetry={reload} />
      ) : (
        <View style={styles.banner}>
          <Icon name="wallet" size={32} tone="gold" strokeWidth={1.4} />
          <Text tone="inverse">Available Store Credit</Text>
          <View style={styles.balance}>
            {balance === undefined ? (
              <ActivityIndicator aria-label="Loading" color={color.inverse} />
            ) : (
              <Text variant="display" tone={isLoading ? 'muted' : 'inverse'}>
                {balance}
              </Text>
            )}
          </View>
          <Text tone="muted">Have a Gift Card?</Text>
          <Button
            title="Redeem Now"
            variant="secondary"
            size="medium"
            style={styles.redeem}
            onPress={() => navigate('RedeemGiftCard')}
          />
        </View>
      )}
      <Card flush>
        <ListRow
          title={storeCredit.termsConditions}
          icon="document"
          onPress={() => navigate('StaticWeb', TERMS)}
        />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    gap: space.sm,
    padding: space.xxl,
    borderRadius: radius.xl,
    backgroundColor: color.ink,
  },
  balance: {
    minHeight: textStyle.display.lineHeight,
    justifyContent: 'center',
    marginBottom: space.lg,
  },
  redeem: { paddingHorizontal: space.xl },
});
