import { Button } from '@/components/buttons/Button';
import { BuyButtonPair } from '@/features/product/BuyButtonPair';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { productIdOf } from '../model/currentProduct';
import { canBuy, canFastBuy, fastBuyItemOf, offerOf } from '../model/purchase';
import type { ProductPage } from '../useProductPage';

export function ActionBar({ page }: { page: ProductPage }) {
  const texts = useLocalization().localize.fPCProductDetail;
  const { navigate } = useNavigate();
  const { shown } = page;
  const offer = offerOf(shown?.record);
  const disabled = !shown || !canBuy(shown);

  function addToCart() {
    const purchase = page.confirmPurchase();
    if (!purchase) return;
    void page.addToCart([{ productId: purchase.productId, quantity: purchase.quantity }]);
  }

  function buyAtOnce() {
    const purchase = page.confirmPurchase();
    if (purchase) page.fastBuy.buy(fastBuyItemOf(purchase));
  }

  if (offer === 'live TV') {
    return (
      <Button title={texts.OrderFromLiveTV} icon="tv" onPress={() => navigate('LiveTVShow')} />
    );
  }
  if (offer === 'notice' && shown) {
    return (
      <Button title="Notify Me" icon="bell" onPress={() => page.notifyMe(productIdOf(shown))} />
    );
  }
  return (
    <BuyButtonPair
      actsOn={{
        id: shown?.choice.sku,
        price: shown?.record.price?.current,
        available: shown?.record.isAvailable,
      }}
      addToCart={{ disabled, onPress: addToCart }}
      fastBuy={{ disabled: !shown || !canFastBuy(shown), onPress: buyAtOnce }}
    />
  );
}
