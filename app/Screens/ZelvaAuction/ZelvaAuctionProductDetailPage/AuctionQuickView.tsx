import { StyleSheet, View } from 'react-native';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { VideoPlayer } from '@/components/video/VideoPlayer';
import { useProductFeedback } from '@/features/reviews/useProductFeedback';
import { color, space } from '@/foundation/theme/tokens';
import { AuctionContent } from './AuctionContent';
import { BidBar, hasBidBar } from './BidBar';
import { useAuctionPage, type QuickViewHost } from './useAuctionPage';

/** The auction's page for a sheet: without header, reviews and questions. */
export function AuctionQuickView({
  auctionZAId,
  ...host
}: QuickViewHost & { auctionZAId: string }) {
  const page = useAuctionPage(auctionZAId, host);
  const { shown } = page;
  const { ratingLine } = useProductFeedback({ sku: shown?.record.sku });
  const video = useSheet();

  return (
    <View style={styles.page}>
      <AuctionContent
        page={page}
        rating={ratingLine}
        isQuickView
        onPressVideo={() => video.open()}
      />
      {hasBidBar(shown) && (
        <View style={styles.bar}>
          <BidBar page={page} shown={shown} />
        </View>
      )}
      <Sheet label="Video" height="auto" scroll={false} open={video.isOpen} onClose={video.close}>
        <VideoPlayer playURL={shown?.record.video} />
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderTopColor: color.line,
  },
});
