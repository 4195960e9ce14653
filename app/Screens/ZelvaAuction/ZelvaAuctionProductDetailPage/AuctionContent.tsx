import type { ReactNode } from 'react';
import { ScrollView, View, type ScrollViewProps } from 'react-native';
import { FailedState } from '@/components/content/EmptyState';
import { ProductAccordions } from '@/features/productDetails/ProductAccordions';
import { ProductImageWidget } from '@/features/productDetails/ProductImageWidget';
import { ProductSkeleton } from '@/features/productDetails/ProductSkeleton';
import { Sections, Showcase } from '@/features/productDetails/Showcase';
import { BidSheets } from '../bidding/BidSheets';
import { AccordianComponentZA } from './AccordianComponentZA';
import { AuctionSummary, type Rating } from './AuctionSummary';
import { BuyNowRow, BuyNowSheet } from './BuyNow';
import { NoAuction } from './NoAuction';
import type { AuctionPage } from './useAuctionPage';

interface AuctionContentProps extends Pick<ScrollViewProps, 'refreshControl'> {
  page: AuctionPage;
  rating: Rating;
  /** Smaller pictures leave room for the name in a sheet. */
  isQuickView?: boolean;
  /** In place of opening the full-screen player. */
  onPressVideo?: () => void;
  /** Further sections, at the end. */
  children?: ReactNode;
}

/** What the page and the quick view have in common above their bar, and their sheets. */
export function AuctionContent({
  page,
  rating,
  isQuickView = false,
  refreshControl,
  onPressVideo,
  children,
}: AuctionContentProps) {
  const { shown } = page;
  if (!shown && page.isMissing) return <NoAuction isQuickView={isQuickView} />;
  if (!shown) return <NoAuctionYet page={page} />;
  const { record } = shown;
  const pictures = (
    <ProductImageWidget product={record} compact={isQuickView} onPressVideo={onPressVideo} />
  );

  return (
    <>
      <ScrollView
        refreshControl={refreshControl}
        bounces={!isQuickView}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <Sections>
          <Showcase pictures={pictures}>
            <AuctionSummary shown={shown} rating={rating}>
              <BuyNowRow page={page} shown={shown} />
            </AuctionSummary>
          </Showcase>
          <View>
            <ProductAccordions description={record.description} features={record.features} />
            {Array.isArray(record.bidHistory) && (
              <AccordianComponentZA bidHistoryList={record.bidHistory} />
            )}
          </View>
          {children}
        </Sections>
      </ScrollView>
      <BidSheets {...page.bidding.sheets} />
      <BuyNowSheet page={page} />
    </>
  );
}

function NoAuctionYet({ page: { hasFailed, failureMessage, refresh } }: { page: AuctionPage }) {
  if (!hasFailed) return <ProductSkeleton />;
  const reason = failureMessage ? { message: failureMessage } : undefined;
  return <FailedState {...reason} onRetry={refresh} />;
}
