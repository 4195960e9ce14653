/*
 * Shows best-selling products under a row of tabs, one for each entry of the data. The chosen
 * index is the state that ties it together: a tap on a chip sets it, and from it come both the
 * highlighted tab and the products of the carousel below. Gaining focus puts the index back to the
 * first tab.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/components/choices/Chip';
import { ProductCarousel, type ProductCarouselProps } from '@/features/carousels/ProductCarousel';
import { SwipeRow } from '@/features/carousels/SwipeRow';
import { TitledSection } from '@/features/carousels/TitledSection';
import { logCustomEvent } from '@/foundation/analytics/firebaseEvents';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { BestSellerTab } from '@/foundation/records/home';
import { capitalizeAndRemoveSpaces } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';

interface BestSallerWidgetProps extends Pick<ProductCarouselProps, 'onPressProduct'> {
  title?: string | null;
  data: BestSellerTab[];
  onPressProductViewMore: (tab: BestSellerTab) => void;
}

export function BestSallerWidget({
  title,
  data,
  onPressProduct,
  onPressProductViewMore,
}: BestSallerWidgetProps) {
  const { localize } = useLocalization();
  // A position and not a tab, so when new data arrives the tab at the same place stays chosen.
  const [chosen, setChosen] = useState(0);
  useOnFocus(() => setChosen(0));
  // The index may outlive the data it was set for: with 3 chosen and two tabs left, data[3] is
  // undefined and the first tab is used. Empty data leaves this undefined, and then neither tabs
  // nor carousel are rendered.
  const selected = data[chosen] ?? data[0];

  function onPressTabHandler({ name }: BestSellerTab, index: number) {
    // A tab without a name can still be chosen; it just logs nothing, as the event name is built
    // from it.
    if (name) logCustomEvent(`BESTSELLER_${capitalizeAndRemoveSpaces(name)}_TAPPED`);
    setChosen(index);
  }

  return (
    <TitledSection title={title ?? localize.home.bestSellers}>
      {selected && (
        <View role="tablist">
          <SwipeRow gap={space.sm} style={styles.tabs}>
            {data.map((tab, index) => (
              <Chip
                key={index}
                role="tab"
                title={tab.name}
                selected={tab.link === selected.link}
                style={styles.tab}
                onPress={() => onPressTabHandler(tab, index)}
              />
            ))}
          </SwipeRow>
        </View>
      )}
      {selected?.products?.length ? (
        <ProductCarousel
          // Another tab starts at its first product.
          key={chosen}
          products={selected.products}
          onPressProduct={onPressProduct}
          onPressProductViewMore={() => onPressProductViewMore(selected)}
        />
      ) : null}
    </TitledSection>
  );
}

// The row cuts off what reaches beyond it, and the touch areas of the tabs do.
const styles = StyleSheet.create({
  tabs: { marginVertical: -space.xs },
  tab: { marginVertical: space.xs },
});
