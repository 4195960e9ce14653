/*
 * Draws banners from the home feed as a carousel, a single inset tile, or a grid of two or three
 * columns. The widgets keep no state of their own: the banners come in as props, and presses go
 * out through the caller's onPressBanner. Where a widget has a heading, the feed's title is used
 * first and a localised one only if the feed gives none.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Carousel } from '@/components/media/Carousel';
import { Picture } from '@/components/media/Picture';
import { TitledSection } from '@/features/carousels/TitledSection';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { HomeBanner } from '@/foundation/records/home';
import { color, radius, space } from '@/foundation/theme/tokens';
import { BannerTile, type OnPressBanner } from './BannerTile';
import { Grid } from './Grid';

const USUAL_TURN_SECONDS = 5;
const PRICE_TILE_RATIO = 3 / 4;

interface BannersProps {
  title?: string | null;
  banners: HomeBanner[];
  ratio?: number | null;
  onPressBanner: OnPressBanner;
}

interface HeroProps extends Omit<BannersProps, 'title'> {
  /** Whether it turns by itself, and after how many seconds. */
  swiperData: { isSwiper?: boolean; swiperTimer?: number };
}

/**
 * The press handler asks aimedAt() at the moment of the press and does not use the banner its tile
 * was drawn with, so the carousel settles which banner is reported. The tile at index 0 alone asks
 * for its picture with high priority.
 */
export function HeroBannerWidget({ banners, ratio, swiperData, onPressBanner }: HeroProps) {
  // turnEvery is given in milliseconds: a swiperTimer of 3 becomes 3000, and a missing or zero
  // timer becomes 5000. Without isSwiper it is undefined, whatever the timer says.
  const { isSwiper, swiperTimer } = swiperData;
  return (
    <Carousel
      loop
      dots="under"
      items={banners}
      aspectRatio={ratio || 1}
      turnEvery={isSwiper ? 1000 * (swiperTimer || USUAL_TURN_SECONDS) : undefined}
      renderItem={(banner, index, aimedAt) => (
        <BannerTile
          banner={banner}
          ratio={ratio}
          fit="cover"
          radius={0}
          feedback="none"
          priority={index === 0 ? 'high' : 'normal'}
          onPress={() => onPressBanner(aimedAt())}
        />
      )}
    />
  );
}

interface OfferProps extends Pick<BannersProps, 'ratio' | 'onPressBanner'> {
  banner: HomeBanner;
}

export function OfferBannerWidget({ banner, ratio, onPressBanner }: OfferProps) {
  return (
    <View style={styles.offer}>
      <BannerTile banner={banner} ratio={ratio} onPress={onPressBanner} />
    </View>
  );
}

/**
 * The ratio is left out of the props because these tiles have a fixed one, PRICE_TILE_RATIO.
 */
export function ShopByPriceWidget({ title, banners, onPressBanner }: Omit<BannersProps, 'ratio'>) {
  const { localize } = useLocalization();
  return (
    <TitledSection title={title ?? localize.home.shopByPrice}>
      <Grid
        items={banners}
        columns={3}
        gap={space.sm}
        renderItem={(banner) => (
          <BannerTile banner={banner} ratio={PRICE_TILE_RATIO} onPress={onPressBanner} />
        )}
      />
    </TitledSection>
  );
}

/** The spotlight deals. */
export function CategorisedGemstoneWidget({ title, banners, ratio, onPressBanner }: BannersProps) {
  const { localize } = useLocalization();
  // With ?? an empty title from the feed is kept, and only null or undefined brings in the
  // localised heading. The tile's label uses || instead, so a banner with an empty title is still
  // labelled "Offer".
  return (
    <TitledSection title={title ?? localize.home.spotlightDeals}>
      <Grid
        items={banners}
        columns={2}
        renderItem={(banner) => (
          <Touchable
            label={banner.title || 'Offer'}
            feedback="sink"
            style={styles.spotlight}
            onPress={() => onPressBanner(banner)}
          >
            <Picture uri={banner.image} aspectRatio={ratio || 1} />
            <View style={styles.caption}>
              <Text variant="bodyStrong" align="center" numberOfLines={1}>
                {banner.title}
              </Text>
            </View>
          </Touchable>
        )}
      />
    </TitledSection>
  );
}

const styles = StyleSheet.create({
  offer: { marginHorizontal: space.lg },
  spotlight: { borderRadius: radius.lg, overflow: 'hidden', backgroundColor: color.fill },
  caption: { height: 40, justifyContent: 'center', paddingHorizontal: space.sm },
});
