/*
 * Chooses the action for the product on show: a way to live TV, a request for notice or, in the
 * remaining cases, the pair of buy buttons. Both buy handlers first ask the page to confirm the
 * purchase and stop if they get none.
 */
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { BuyButtonPair } from '@/features/product/BuyButtonPair';
import { priceText } from '@/features/product/productFacts';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { joinPresent } from '@/foundation/text';
import { choiceText, productIdOf } from '../model/currentProduct';
import { canBuy, canFastBuy, fastBuyItemOf, offerOf } from '../model/purchase';
import type { ProductPage } from '../useProductPage';

interface ActionBarProps {
  page: ProductPage;
  /** The name and the price are out of view. */
  namesChoice: boolean;
}

export function ActionBar({ page, namesChoice }: ActionBarProps) {
  const texts = useLocalization().localize.fPCProductDetail;
  const { navigate } = useNavigate();
  const { shown } = page;
  const offer = offerOf(shown?.record);
  const price = priceText(shown?.record.price?.current);
  // Has to stay above the returns below, because hooks must run in the same order on each render.
  useSpokenChanges(price && `Price: ${price}`);
  // No product yet counts as one that can't be bought. Fast buy has its own test further down, so
  // one button can be enabled without the other.
  const disabled = !shown || !canBuy(shown);

  // The cart takes a list, so the single purchase is wrapped in one.
  function addToCart() {
    const purchase = page.confirmWithoutUnits();
    if (!purchase) return;
    void page.addToCart([{ productId: purchase.productId, quantity: purchase.quantity }]);
  }

  function buyAtOnce() {
    const purchase = page.confirmWithoutUnits();
    if (purchase) page.fastBuy.buy(fastBuyItemOf(purchase));
  }

  if (offer === 'live TV') {
    return (
      <Button title={texts.OrderFromLiveTV} icon="tv" onPress={() => navigate('LiveTVShow')} />
    );
  }
  // `productIdOf` needs a product, hence the second test. Without one the code goes on to the
  // buttons, which are disabled then.
  if (offer === 'notice' && shown) {
    return (
      <Button title="Notify Me" icon="bell" onPress={() => page.notifyMe(productIdOf(shown))} />
    );
  }
  // The line above the buttons repeats the choice and the price while `namesChoice` is set. The
  // buttons get the price as the record holds it, not the formatted text.
  return (
    <>
      {namesChoice && shown && (
        <Text variant="captionStrong" numberOfLines={1}>
          {joinPresent([choiceText(shown), price], ' · ')}
        </Text>
      )}
      <BuyButtonPair
        actsOn={{
          id: shown?.choice.sku,
          price: shown?.record.price?.current,
        }}
        addToCart={{ disabled, onPress: addToCart }}
        fastBuy={{ disabled: !shown || !canFastBuy(shown), onPress: buyAtOnce }}
      />
    </>
  );
}
