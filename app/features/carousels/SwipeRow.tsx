import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { List } from '@/components/content/List';
import { color, space } from '@/foundation/theme/tokens';
import { hasMouse } from '@/platform/device';
import { CarouselScrollIndicator, type Ground, INDICATOR_HEIGHT } from './CarouselScrollIndicator';

type SwipeRowProps = ComponentProps<typeof Animated.ScrollView> & { gap?: number };

/** A few things side by side, swiped from edge to edge. It brings the page's side margins. */
export function SwipeRow({ gap = space.md, ...props }: SwipeRowProps) {
  return (
    <Animated.ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={hasMouse}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={[styles.content, { gap }]}
      {...props}
    />
  );
}

/** A row of cards with a bar under it that tells how much is left to see. */
export function CardRow({ ground = 'page', children }: { ground?: Ground; children: ReactNode }) {
  const [contentWidth, setContentWidth] = useState(0);
  const [windowWidth, setWindowWidth] = useState(0);
  const offset = useSharedValue(0);
  const followScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.x));
  const overflow = contentWidth - windowWidth;

  return (
    <View style={styles.cards}>
      <SwipeRow
        testID="card-row"
        scrollEventThrottle={16}
        onScroll={followScroll}
        onContentSizeChange={setContentWidth}
        onLayout={({ nativeEvent }) => setWindowWidth(nativeEvent.layout.width)}
      >
        <List>{children}</List>
      </SwipeRow>
      <View style={styles.indicatorPlace}>
        {overflow > 0 && (
          <CarouselScrollIndicator offset={offset} overflow={overflow} ground={ground} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // For a mouse, which can't swipe.
  row: { scrollbarWidth: 'thin', scrollbarColor: `${color.muted} transparent` } as object,
  content: { paddingHorizontal: space.lg },
  cards: { gap: space.md },
  // Kept free, or the page would jump once the row has been measured.
  indicatorPlace: { height: INDICATOR_HEIGHT },
});
