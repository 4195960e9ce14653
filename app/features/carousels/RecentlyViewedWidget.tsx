import { useLocalization } from '@/foundation/localization/useLocalization';
import { type CarouselProduct, ProductCarousel } from './ProductCarousel';
import { TitledSection } from './TitledSection';

const MOST_REMEMBERED = 15;

interface RecentlyViewedWidgetProps {
  recentlyViewedTitle?: string | null;
  recentlyViewedProducts: readonly CarouselProduct[];
  onPressRecentlyViewedProduct: (product: CarouselProduct) => void;
}

export function RecentlyViewedWidget({
  recentlyViewedTitle,
  recentlyViewedProducts,
  onPressRecentlyViewedProduct,
}: RecentlyViewedWidgetProps) {
  const { localize } = useLocalization();
  return (
    <TitledSection title={recentlyViewedTitle ?? localize.home.recentlyViewed}>
      <ProductCarousel
        products={recentlyViewedProducts}
        limit={MOST_REMEMBERED}
        onPressProduct={onPressRecentlyViewedProduct}
      />
    </TitledSection>
  );
}
