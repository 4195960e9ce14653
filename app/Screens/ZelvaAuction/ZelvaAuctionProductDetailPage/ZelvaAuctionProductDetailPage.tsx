import { RefreshControl } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { PromotionalBarWidget } from '@/components/personalisation/PromotionalBarWidget';
import { ProductQuestionAnswerWidget } from '@/features/reviews/ProductQuestionAnswerWidget';
import { ProductReviewRatingWidget } from '@/features/reviews/ProductReviewRatingWidget';
import { useProductFeedback } from '@/features/reviews/useProductFeedback';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { AuctionSearchBarWidget } from '../search/AuctionSearchBarWidget';
import { AuctionContent } from './AuctionContent';
import { BidBar, hasBidBar } from './BidBar';
import { NoAuction } from './NoAuction';
import { showCentredToast, useAuctionPage } from './useAuctionPage';

type Props = ScreenProps<'ZAAuctionsPDP'>;

/** With another auction id it starts afresh: no record, amount or late response carries over. */
export function ZelvaAuctionProductDetailPage({ params }: Props) {
  const { auctionZAId } = params;
  if (auctionZAId) {
    return <PageOfAuction key={auctionZAId} auctionId={String(auctionZAId)} params={params} />;
  }
  return (
    <Screen header={<Header params={params} />}>
      <NoAuction />
    </Screen>
  );
}

function PageOfAuction({ auctionId, params }: Props & { auctionId: string }) {
  const page = useAuctionPage(auctionId);
  const { shown } = page;
  const record = shown?.record;
  const feedback = useProductFeedback({
    sku: record?.sku,
    product: record,
    tell: showCentredToast,
  });

  return (
    <Screen
      header={<Header params={params} />}
      footer={hasBidBar(shown) && <BidBar page={page} shown={shown} />}
    >
      <AuctionContent
        page={page}
        rating={feedback.ratingLine}
        refreshControl={<RefreshControl refreshing={page.isRefreshing} onRefresh={page.refresh} />}
      >
        {feedback.areReviewsKnown && <ProductReviewRatingWidget {...feedback.reviewBlock} />}
        {feedback.areQuestionsKnown && <ProductQuestionAnswerWidget {...feedback.questionBlock} />}
      </AuctionContent>
    </Screen>
  );
}

function Header({ params: { screen, cartType, isFrom } }: Props) {
  const { navigate, goBack } = useNavigate();
  const backToCart = () => navigate('Cart', { screen: 'PaymentOrder', cartType });
  return (
    <>
      <PromotionalBarWidget />
      <ProductHeaderWidget
        title="$1 Auction"
        isZAPDP
        wishlist
        cart
        onPressBack={screen === 'Cart' ? backToCart : goBack}
      />
      {isFrom !== 'CartPage' && <AuctionSearchBarWidget />}
    </>
  );
}
