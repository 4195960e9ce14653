/*
 * Lays out the sections of a loaded product in their order and connects each to its part of the
 * page. Data comes down from the shown product and its record; taps go back up through the page's
 * controls, heart and bell. The only state of its own is a count of departures, which resets the
 * pictures.
 */
import { useState, type Ref } from 'react';
import type { ViewInstance } from 'react-native';
import { ProductAccordions } from '@/features/productDetails/ProductAccordions';
import { ProductImageWidget } from '@/features/productDetails/ProductImageWidget';
import { ProductQuantityWidget } from '@/features/productDetails/ProductQuantityWidget';
import { Sections, Showcase } from '@/features/productDetails/Showcase';
import { ProductQuestionAnswerWidget } from '@/features/reviews/ProductQuestionAnswerWidget';
import { ProductReviewRatingWidget } from '@/features/reviews/ProductReviewRatingWidget';
import { RatingLine } from '@/features/reviews/RatingLine';
import { BuyMoreSaveMoreWidget } from './buyMore/BuyMoreSaveMoreWidget';
import { BaseDetails } from './Components/BaseDetails';
import { ProductAvailableOffersWidget } from './Components/ProductAvailableOffersWidget';
import { ProductEstimateDetailWidget } from './Components/ProductEstimateDetailWidget';
import { Recommendations } from './Components/Recommendations';
import { VariantPickers } from './Components/VariantPickers';
import { ProductBoughtTogetherWidget } from './productSet/ProductBoughtTogetherWidget';
import type { SectionProps } from './useProductPage';

/**
 * Both refs are filled here but belong to the page, which scrolls by them: details marks the edge
 * after which the buy buttons name the choice, and sizeRow is where the sizes stand.
 */
interface ProductSectionsProps extends SectionProps {
  details: Ref<ViewInstance>;
  sizeRow: Ref<ViewInstance>;
}

/** The page from top to bottom. A section brings its side margins, and is null if it has nothing. */
export function ProductSections({ page, shown, details, sizeRow }: ProductSectionsProps) {
  const { record } = shown;
  // Who comes back from a recommendation finds the first picture again.
  const [departures, setDepartures] = useState(0);
  // The count serves as the key. When it goes from 0 to 1, the widget is mounted anew and loses
  // its position, while the other sections keep their state.
  const pictures = (
    <ProductImageWidget
      key={departures}
      product={record}
      isSaved={page.isSaved}
      onPressProductWishlist={page.toggleHeart}
    />
  );

  // Variants and quantity read from shown, which includes the shopper's picks, while delivery,
  // offers and descriptions come straight from the record. The stock passes through Number, since
  // it may come as text; a missing one becomes NaN. Leaving by a recommendation raises the count
  // before the new page is pushed, so the pictures are reset by the time the shopper returns.
  return (
    <Sections>
      <Showcase pictures={pictures}>
        <BaseDetails
          ref={details}
          shown={shown}
          rating={<RatingLine {...page.feedback.ratingLine} />}
        />
        <VariantPickers
          shown={shown}
          sizeRow={sizeRow}
          onPick={page.controls.pick}
          onBell={page.notifyMe}
        />
        <ProductQuantityWidget
          quantity={shown.quantity}
          availableStocks={Number(record.quantity)}
          setQuantity={page.controls.setQuantity}
        />
      </Showcase>
      <BuyMoreSaveMoreWidget page={page} shown={shown} />
      <ProductEstimateDetailWidget details={record.delivery} />
      <ProductAvailableOffersWidget offers={record.availableOffers} />
      <ProductBoughtTogetherWidget page={page} shown={shown} />
      <ProductAccordions description={record.description} features={record.features} />
      <ProductReviewRatingWidget {...page.feedback.reviewBlock} />
      <ProductQuestionAnswerWidget {...page.feedback.questionBlock} />
      <Recommendations page={page} shown={shown} onLeave={() => setDepartures(departures + 1)} />
    </Sections>
  );
}
