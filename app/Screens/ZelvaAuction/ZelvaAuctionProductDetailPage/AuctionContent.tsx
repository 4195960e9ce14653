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
import type { AuctionPage } from './useAuctionPage';

interface AuctionContentProps extends Pick<ScrollViewProps, 'refreshControl'> {
  page: AuctionPage;
  rating: Rating;
  /** In place of opening the full-screen player. */
  onPressVideo?: () => void;
  /** Further sections, at the end. */
  children?: ReactNode;
}

/** What the page and the quick view have in common above their bar, and their sheets. */
export function AuctionContent({
  page,
  rating,
  refreshControl,
  onPressVideo,
  children,
}: AuctionContentProps) {
  const { shown } = page;
  if (!shown) return page.hasFailed ? <FailedState onRetry={page.refresh} /> : <ProductSkeleton />;
  const { record } = shown;

  return (
    <>
      <ScrollView
        refreshControl={refreshControl}
        bounces={refreshControl !== undefined}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
      >
        <Sections>
          <Showcase pictures={<ProductImageWidget product={record} onPressVideo={onPressVideo} />}>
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
