import { ProductSummaryCard } from '@/features/product/ProductTile';
import type { RecommendationSlot } from '@/foundation/records/personalisation';
import { cardStyle, MOST_CARDS } from './cards';
import { CardRow } from './SwipeRow';
import { TitledSection, type TitledSectionProps } from './TitledSection';

interface RecommendationWidgetProps extends Pick<TitledSectionProps, 'style'> {
  recommendationTitle?: string | null;
  /** The first eight are shown. */
  recommendationProducts: readonly RecommendationSlot[];
  onPressRecommendationProduct: (slot: RecommendationSlot) => void;
}

/** What the personalisation service recommends. The page reports the tap and opens the product. */
export function RecommendationWidget({
  recommendationTitle,
  recommendationProducts,
  onPressRecommendationProduct,
  style,
}: RecommendationWidgetProps) {
  return (
    <TitledSection title={recommendationTitle} style={style}>
      <CardRow>
        {recommendationProducts.slice(0, MOST_CARDS).map((slot, index) => (
          <ProductSummaryCard
            key={index}
            picture={slot.productData?.image_url}
            name={slot.productData?.name}
            price={slot.productData?.price}
            style={cardStyle('page')}
            onPress={() => onPressRecommendationProduct(slot)}
          />
        ))}
      </CardRow>
    </TitledSection>
  );
}
