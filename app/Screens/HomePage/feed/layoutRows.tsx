/* The rows that are the same for every shopper. Each joins a section, its widget and its taps. */
import { BannerWidget } from '@/components/media/BannerWidget';
import { TitledSection } from '@/features/carousels/TitledSection';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useHomeTaps } from '../useHomeTaps';
import {
  CategorisedGemstoneWidget,
  HeroBannerWidget,
  OfferBannerWidget,
  ShopByPriceWidget,
} from '../widgets/bannerWidgets';
import { BestSallerWidget } from '../widgets/BestSallerWidget';
import { CategoriesWidget } from '../widgets/CategoriesWidget';
import { OnAirCard } from '../widgets/lazyWidgets';
import { LiveTvSection } from '../widgets/LiveTvSection';
import { SaleSectionCard } from '../widgets/SaleSectionCard';
import { ShopByBrandWidget } from '../widgets/ShopByBrandWidget';
import { HowWeLumoraWidget, UniqueSellingPointWidget } from '../widgets/storyWidgets';
import { TrendingWidget } from '../widgets/TrendingWidget';
import { TrovellaBannerWidget } from '../widgets/TrovellaBannerWidget';
import { TrustBuilderWidgets } from '../widgets/TrustBuilderWidgets';
import type { RowProps } from './rowProps';

export function Hero({ section }: RowProps<'hero'>) {
  const { openBanner } = useHomeTaps(section.position);
  if (!section.data?.length) return null;
  return (
    <HeroBannerWidget
      banners={section.data}
      ratio={section.aspectRatio}
      swiperData={{ isSwiper: section.swipeable, swiperTimer: section.swipeTimer }}
      onPressBanner={openBanner}
    />
  );
}

export function Offers({ section }: RowProps<'offer'>) {
  const { openBanner } = useHomeTaps(section.position);
  if (!section.data?.length) return null;
  return <BannerWidget banners={section.data} onPressBannerSlideHandler={openBanner} />;
}

export function Feature({ section: { position, data, aspectRatio } }: RowProps<'list'>) {
  const { openBanner } = useHomeTaps(position);
  if (!data) return null;
  return <OfferBannerWidget banner={data} ratio={aspectRatio} onPressBanner={openBanner} />;
}

export function PriceBands({ section: { position, data, title } }: RowProps<'price'>) {
  const { openBanner } = useHomeTaps(position);
  if (!data?.length) return null;
  return <ShopByPriceWidget title={title} banners={data} onPressBanner={openBanner} />;
}

export function Spotlight({ section }: RowProps<'spotlightDeals'>) {
  const { openBanner } = useHomeTaps(section.position);
  if (!section.data?.length) return null;
  return (
    <CategorisedGemstoneWidget
      title={section.title}
      banners={section.data}
      ratio={section.aspectRatio}
      onPressBanner={openBanner}
    />
  );
}

export function Categories({ section, content: { categories } }: RowProps<'categories'>) {
  const { openShelf, openCategories } = useHomeTaps(section.position);
  if (categories?.length === 0) return null;
  return (
    <CategoriesWidget
      title={section.title}
      categories={categories}
      onPressCategoryCard={openShelf}
      onPressCategoryViewAll={openCategories}
    />
  );
}

export function Trending({ section: { position, data, title } }: RowProps<'trending'>) {
  const { openTrend } = useHomeTaps(position);
  if (!data?.length) return null;
  return <TrendingWidget title={title} products={data} onPressTredningProductCard={openTrend} />;
}

export function Brands({ section }: RowProps<'brand'>) {
  const { openShelf, openBanner } = useHomeTaps(section.position);
  if (!section.data?.length) return null;
  return (
    <ShopByBrandWidget
      title={section.title}
      data={section.data}
      onPressShopBrandCard={openShelf}
      onPressShopBrandImageCard={openBanner}
      onPressShopMoreExclusiveBrands={() => openBanner(section.viewMore)}
    />
  );
}

export function LiveTV({ section }: RowProps<'liveTV'>) {
  const { openLiveTV } = useHomeTaps(section.position);
  if (!section.data) return null;
  return <LiveTvSection onPressShopLiveTV={openLiveTV} />;
}

export function CurrentlyOnAir() {
  const { localize } = useLocalization();
  return (
    <TitledSection title={localize.liveTV.currentlyOnAir}>
      <OnAirCard />
    </TitledSection>
  );
}

export function Sale({ section }: RowProps<'tlv'>) {
  const { openProduct, openBanner } = useHomeTaps(section.position);
  if (!section.products?.length) return null;
  return (
    <SaleSectionCard
      title={section.title}
      time={section.endTime}
      backgroundColor={section.backgroundColor}
      products={section.products}
      onPressProduct={openProduct}
      onPressProductViewMore={() => openBanner(section.viewMore)}
    />
  );
}

export function Trovella({ section }: RowProps<'trovella'>) {
  const { openProduct, openBanner } = useHomeTaps(section.position);
  if (!section.products?.length) return null;
  return (
    <TrovellaBannerWidget
      image={section.image}
      title={section.title}
      titleColor={section.titleColor}
      products={section.products}
      onPressProduct={openProduct}
      onPressProductViewMore={() => openBanner(section.viewMore)}
    />
  );
}

export function BestSellers({ section }: RowProps<'best'>) {
  const { openProduct, openBestSellers } = useHomeTaps(section.position);
  if (!section.data?.length) return null;
  return (
    <BestSallerWidget
      title={section.title}
      data={section.data}
      onPressProduct={openProduct}
      onPressProductViewMore={openBestSellers}
    />
  );
}

export function SellingPoints({ section }: RowProps<'ups'>) {
  const { openSellingPoint } = useHomeTaps(section.position);
  if (!section.data?.length) return null;
  return (
    <UniqueSellingPointWidget
      uniqueSellingPoints={section.data}
      onPressUniqueSellingPointCard={openSellingPoint}
    />
  );
}

export function Story({ section: { data, title } }: RowProps<'trustBuilder'>) {
  return data?.length ? <HowWeLumoraWidget title={title} bannerData={data} /> : null;
}

export function Ratings({ section: { data } }: RowProps<'trust'>) {
  return data ? <TrustBuilderWidgets widgetsData={data} /> : null;
}
