import { useScrollToTop } from '@react-navigation/native';
import { startTransition, useEffect, useRef, useState, type ComponentRef } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { noteScroll } from '@/components/media/scrollRest';
import { CHAT_BUTTON_ROOM } from '@/components/support/StartSalesforceChat';
import type { HomeSection } from '@/foundation/records/home';
import { isAndroid } from '@/platform/device';
import type { FeedContent } from '../useHomeFeed';
import { FEED_SPACING } from '../widgets/HomeLoader';
import { HotjarBadgeButton } from '../widgets/HotjarBadgeButton';
import { inOrder } from './layoutRules';
import { FeedRow } from './sectionTable';

/** Enough to fill a phone's screen. */
const ROWS_AT_ONCE = 3;

/** The cart's row comes late, and must not move what the shopper is looking at. */
const KEEP_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 };

interface HomeFeedProps extends Pick<ScrollViewProps, 'onScroll'> {
  layout: HomeSection[];
  content: FeedContent;
}

export function HomeFeed({ layout, content, onScroll }: HomeFeedProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useScrollToTop(scroller);
  const sections = inOrder(layout);
  const drawn = useRowsOneByOne(sections.length);

  return (
    <ScrollView
      ref={scroller}
      testID="home-feed"
      bounces={false}
      maintainVisibleContentPosition={KEEP_PLACE}
      scrollEventThrottle={100}
      onScroll={(event) => {
        noteScroll();
        onScroll?.(event);
      }}
      removeClippedSubviews={isAndroid}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.feed}
    >
      {sections.slice(0, drawn).map((section) => (
        <FeedRow key={section.position} section={section} content={content} />
      ))}
      {drawn >= sections.length && <HotjarBadgeButton />}
    </ScrollView>
  );
}

/** The first rows come at once and the others in small steps, so that no touch has to wait. */
function useRowsOneByOne(rows: number) {
  const [drawn, setDrawn] = useState(ROWS_AT_ONCE);
  useEffect(() => {
    if (drawn >= rows) return;
    const frame = requestAnimationFrame(() => startTransition(() => setDrawn(drawn + 1)));
    return () => cancelAnimationFrame(frame);
  }, [drawn, rows]);
  return drawn;
}

const styles = StyleSheet.create({
  feed: { ...FEED_SPACING, paddingBottom: CHAT_BUTTON_ROOM },
});
