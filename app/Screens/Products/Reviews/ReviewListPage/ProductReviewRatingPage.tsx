/*
 * Shows a product's reviews with a rating summary, photos, sorting, star filters and votes. The
 * list hook holds the reviews, the choices and the paging; the vote hook lays the shopper's votes
 * over those reviews before they are drawn. The sheets and buttons do not change the list
 * themselves but call the list hook, whose new state then flows back into the summary, the entries
 * and the end of the list.
 */
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Button } from '@/components/buttons/Button';
import { useSheet } from '@/components/overlays/useSheet';
import { photosOf } from '@/features/reviews/feedbackFacts';
import { ProductReviewRatingCard } from '@/features/reviews/ProductReviewRatingCard';
import { useReviewVotes } from '@/features/reviews/useVotes';
import { useSpokenChanges } from '@/foundation/hooks/useAnnouncement';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { countOf } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';
import { YotPoReviewListAction } from '@/state/actions/reviews';
import { useAppDispatch } from '@/state/hooks';
import { FeedbackHeader } from '../FeedbackHeader';
import { FeedbackList } from '../FeedbackList';
import { ReviewFilter, ReviewSort } from './choiceSheets';
import { EndOfReviews, NoReviews, SummarySkeleton } from './listStates';
import { ProductReviewPhotosWidget } from './ProductReviewPhotosWidget';
import { ProductReviewRatingBreakdownWidget } from './ProductReviewRatingBreakdownWidget';
import { ProductReviewRatingFilterWidget } from './ProductReviewRatingFilterWidget';
import { among, sortOptions, starOptions } from './reviewOptions';
import { useReviewList } from './useReviewList';

/** A route that is given another `sku` starts afresh. */
export function ProductReviewRatingPage({ params }: ScreenProps<'ProductReviewRating'>) {
  // The key makes React build a new component for another sku, so no reviews, choices or open
  // sheet carry over from the previous product.
  return <ReviewsOfProduct key={params.sku} params={params} />;
}

function ReviewsOfProduct({ params }: ScreenProps<'ProductReviewRating'>) {
  const { sku, product } = params;
  const dispatch = useAppDispatch();
  const { navigate, goBack } = useNavigate();
  const texts = useLocalization().localize.reviewRating;
  const list = useReviewList(params);
  const { reviews, voting } = useReviewVotes(list.reviews, { tell: showSnackbar });
  // One sheet state with a subject serves both choices, so the sort and filter sheets cannot be
  // open together.
  const sheet = useSheet<'sort' | 'filter'>();
  // They stay while another order loads, so that the buttons below them keep their place.
  const [photographed = []] = useLastKnown(list.isLoaded ? list.reviews : undefined);

  const sorts = sortOptions(texts.data);
  const filters = starOptions(texts.data);
  // Stars come before the order, which gives a caption such as "5 Star · 2 Star · Oldest". An
  // empty result means that there is nothing to reset.
  const applied = [...among(filters, list.filter), ...among(sorts, [list.sort])];

  // The key is undefined while a list loads and otherwise joins the order and the stars, so two
  // choices with the same total still give different keys.
  useSpokenChanges(list.total > 0 ? countOf(list.total, 'review') : undefined, {
    when: list.isLoaded ? `${list.sort} ${list.filter}` : undefined,
  });

  const rate = () => navigate('WriteAReview', { productSKU: sku, product });

  function leave() {
    // The store is left with the plain first page, not a sorted or filtered one.
    if (sku) void dispatch(YotPoReviewListAction({ sku }));
    // The request above is not awaited, so going back does not depend on the network.
    goBack();
  }

  // The breakdown is left out when the total is missing or 0. The count for the title stays
  // unknown while more pages may come, and becomes 0 once the list has ended without a total.
  const summary = (
    <View style={styles.summary}>
      {list.bottomline?.total_review ? (
        <ProductReviewRatingBreakdownWidget
          bottomLine={list.bottomline}
          onPressRateProduct={rate}
        />
      ) : null}
      <ProductReviewPhotosWidget media={photosOf(photographed)} />
      <ProductReviewRatingFilterWidget
        reviewCount={list.bottomline?.total_review ?? (list.hasMore ? undefined : 0)}
        applied={applied.map(({ text }) => text)}
        onPressProductReviewRatingFilter={() => sheet.open('filter')}
        onPressProductReviewRatingSort={() => sheet.open('sort')}
        onPressProductReviewRatingResetFilter={list.resetChoices}
      />
    </View>
  );

  // After a failure the end of the list no longer loads by itself, so scrolling does not repeat
  // the failed request and the retry is left to the shopper. An empty list offers to reset the
  // choices if any are applied, and otherwise to rate the product. Done in the sort sheet without
  // a chosen order changes nothing.
  return (
    <Screen header={<FeedbackHeader title="Ratings & Reviews" onPressBack={leave} />}>
      <FeedbackList
        entries={reviews}
        total={list.total}
        renderEntry={(review) => <ProductReviewRatingCard review={review} {...voting} />}
        header={list.isOpening ? <SummarySkeleton /> : summary}
        empty={
          <NoReviews list={list}>
            {applied.length > 0 ? (
              <Button title={texts.resetFilter} onPress={list.resetChoices} />
            ) : (
              <Button title={texts.rateProduct} onPress={rate} />
            )}
          </NoReviews>
        }
        footer={<EndOfReviews list={list} />}
        onEndReached={list.hasFailed ? undefined : list.loadMore}
      />
      {sheet.subject === 'sort' && (
        <ReviewSort
          sorts={sorts}
          onPressDone={(sort) => sort && list.sortBy(sort.value)}
          onClose={sheet.close}
        />
      )}
      {sheet.subject === 'filter' && (
        <ReviewFilter filters={filters} onPressDone={list.filterBy} onClose={sheet.close} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ summary: { gap: space.xl, paddingBottom: space.lg } });
