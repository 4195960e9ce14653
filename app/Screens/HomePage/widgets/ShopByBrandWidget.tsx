/*
 * Shows a swipeable row for each brand, which begins with the card of the brand itself and goes on
 * with its banners. A button for more brands closes the section. Nothing is navigated here: the
 * brand card hands its record to the parent, BannerTile gets the banner handler, and the button
 * calls its own.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { List } from '@/components/content/List';
import { Picture } from '@/components/media/Picture';
import { SwipeRow } from '@/features/carousels/SwipeRow';
import { TitledSection } from '@/features/carousels/TitledSection';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { HomeBrandRow } from '@/foundation/records/home';
import { color, radius, space } from '@/foundation/theme/tokens';
import { BannerTile, type OnPressBanner } from './BannerTile';

/**
 * Gives both the box of a banner and the ratio passed to its tile, 150 / 200 = 0.75, so the two
 * cannot drift apart. The brand card takes its height from here too, which keeps a row level.
 */
const IMAGE_CARD = { width: 150, height: 200 };

interface ShopByBrandWidgetProps {
  title?: string | null;
  /**
   * An empty array leaves the title and the button.
   */
  data: HomeBrandRow[];
  onPressShopBrandCard: (brand: HomeBrandRow) => void;
  onPressShopBrandImageCard: OnPressBanner;
  onPressShopMoreExclusiveBrands: () => void;
}

export function ShopByBrandWidget({
  title,
  data,
  onPressShopBrandCard,
  onPressShopBrandImageCard,
  onPressShopMoreExclusiveBrands,
}: ShopByBrandWidgetProps) {
  const { localize } = useLocalization();
  // A brand without banners still gets its row, with just the brand card in it. Rows and banners
  // are keyed by position, so repeated names or images do no harm.
  return (
    <TitledSection title={title ?? localize.home.shopByBrand}>
      {data.map((brand, row) => (
        <SwipeRow key={row}>
          <List>
            <Touchable
              feedback="sink"
              style={styles.brand}
              onPress={() => onPressShopBrandCard(brand)}
            >
              <Picture uri={brand.image} width={96} radius={radius.md} />
              <Text variant="bodyStrong" align="center" numberOfLines={3}>
                {brand.name}
              </Text>
            </Touchable>
            {brand.data?.map((banner, index) => (
              <View key={index} style={IMAGE_CARD}>
                <BannerTile
                  banner={banner}
                  ratio={IMAGE_CARD.width / IMAGE_CARD.height}
                  onPress={onPressShopBrandImageCard}
                />
              </View>
            ))}
          </List>
        </SwipeRow>
      ))}
      <Button
        title={localize.home.shopMoreExclusiveBrands}
        variant="quiet"
        iconEnd="forward"
        style={styles.more}
        onPress={onPressShopMoreExclusiveBrands}
      />
    </TitledSection>
  );
}

/**
 * The picture of 96 leaves 24 of the card's 120 for the padding at both sides; look at these
 * together when one of them changes.
 */
const styles = StyleSheet.create({
  brand: {
    width: 120,
    height: IMAGE_CARD.height,
    justifyContent: 'center',
    gap: space.md,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: color.fill,
  },
  more: { marginHorizontal: space.lg },
});
