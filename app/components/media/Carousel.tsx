import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import {
  Carousel as Pager,
  type CarouselPanGesture,
  type CarouselRef,
} from 'react-native-reanimated-carousel';
import { scheduleOnRN } from 'react-native-worklets';
import { usePageWidth } from '@/components/basics/Screen';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { space } from '@/foundation/theme/tokens';
import { PageDots } from './PageDots';

export interface CarouselHandle {
  goTo: (index: number) => void;
}

interface CarouselProps<Item> extends Pick<ViewProps, 'style'> {
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  /** Without it or an `aspectRatio`, it fills the height that is left. */
  height?: number;
  aspectRatio?: number;
  dots?: 'over' | 'under' | 'none';
  loop?: boolean;
  /** Turns by itself after so many milliseconds, while its screen is in front. */
  turnEvery?: number;
  /** Turns upwards, and only by itself: a finger scrolls the page. */
  vertical?: boolean;
  onIndexChange?: (index: number) => void;
  ref?: Ref<CarouselHandle>;
}

/** Pages side by side. Only the one on show and its neighbours are built. */
export function Carousel<Item>({
  items,
  renderItem,
  height,
  aspectRatio,
  dots = 'over',
  loop = false,
  turnEvery,
  vertical = false,
  onIndexChange,
  style,
  ref,
}: CarouselProps<Item>) {
  const pager = useRef<CarouselRef>(null);
  const pageWidth = usePageWidth();
  const [measured, setMeasured] = useState<{ width: number; height: number }>();
  const [index, setIndex] = useState(0);
  const [dragged, setDragged] = useState(false);
  const inFront = useIsInFront();
  const still = useReducedMotion();
  useImperativeHandle(ref, () => ({
    goTo: (page) => pager.current?.scrollTo({ index: page, animated: true }),
  }));

  const fills = height === undefined && aspectRatio === undefined;
  const width = measured?.width ?? pageWidth;
  const frame = { width, height: height ?? measured?.height ?? width / (aspectRatio ?? 1) };
  const several = items.length > 1;

  return (
    <View style={[fills && styles.fill, style]}>
      <View
        style={[styles.frame, fills ? styles.fill : { height, aspectRatio }]}
        // A covered screen has no size in the browser.
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setMeasured(layout)}
      >
        {items.length > 0 && (
          <Pager
            ref={pager}
            data={[...items]}
            renderItem={(page) => (
              <View style={[styles.fill, dragged && styles.untouchable]}>
                {renderItem(page.item, page.index)}
              </View>
            )}
            style={[styles.pager, frame]}
            itemSize={vertical ? frame.height : frame.width}
            orientation={vertical ? 'vertical' : 'horizontal'}
            loop={loop && several}
            scrollEnabled={several && !vertical}
            overscrollEnabled={false}
            renderWindowSize={3}
            autoplay={turnEvery !== undefined && several && inFront && !still}
            autoplayInterval={turnEvery}
            onConfigurePanGesture={(pan) => configurePan(pan, setDragged)}
            onSnapToItem={(page) => {
              setIndex(page);
              onIndexChange?.(page);
            }}
          />
        )}
      </View>
      {dots !== 'none' && (
        <PageDots
          count={items.length}
          index={Math.min(index, items.length - 1)}
          style={styles[dots]}
        />
      )}
    </View>
  );
}

/** Leaves vertical swipes to the page, and tells of a drag so that its end is no press. */
function configurePan(pan: CarouselPanGesture, setDragged: (dragged: boolean) => void) {
  pan.config.touchAction = 'pan-y';
  pan.activeOffsetX([-10, 10]);
  pan.onStart(() => {
    'worklet';
    scheduleOnRN(setDragged, true);
  });
  pan.onFinalize(() => {
    'worklet';
    scheduleOnRN(setDragged, false);
  });
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { overflow: 'hidden' },
  untouchable: { pointerEvents: 'none' },
  pager: { position: 'absolute' },
  over: { position: 'absolute', left: 0, right: 0, bottom: space.md },
  under: { marginTop: space.md },
});
