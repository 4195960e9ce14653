import { StyleSheet, View } from 'react-native';
import GiftCard from '@/assets/illustrations/gift-card.svg';
import GiftIntoWallet from '@/assets/illustrations/gift-into-wallet.svg';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { GiftPicture } from './GiftPicture';

export function GiftCardPage() {
  const { account, giftCard } = useLocalization().localize;
  const { goBack, navigate } = useNavigate();

  return (
    <Screen
      scroll
      narrow
      header={
        <ProductHeaderWidget title={account.giftCard} isHomeApi={false} onPressBack={goBack} />
      }
    >
      <View style={styles.choice}>
        <GiftPicture>
          <GiftCard />
        </GiftPicture>
        <Button title={giftCard.buyGiftCardButtonTitle} onPress={() => navigate('BuyGiftCard')} />
      </View>
      <View style={styles.choice}>
        <GiftPicture>
          <GiftIntoWallet />
        </GiftPicture>
        <Button title="Redeem Gift Card" onPress={() => navigate('RedeemGiftCard')} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  choice: { gap: space.md, marginBottom: space.sm },
});
