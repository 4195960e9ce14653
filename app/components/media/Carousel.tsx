import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type ViewInstance, type ViewProps } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  type SharedValue,
} from 'react-native-reanimated';
import { useAtTouch } from '@/components/basics/atTouch';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { REACTION_MS } from '@/foundation/reactionTimes';
import { duration } from '@/foundation/theme/motion';
import { space } from '@/foundation/theme/tokens';
import { cutOff } from '@/platform/cutOff';
import { dragIsNoPress } from '@/platform/dragIsNoPress';
import { hasFocus } from '@/platform/focus';
import { outOfReach } from '@/platform/outOfReach';
import { useIsScreenReaderOn } from '@/platform/screenReader';
import { type DotsLook, PageDots } from './PageDots';
import { itemIndexOf, pagesAround } from './paging';
import { usePager } from './usePager';

export interface CarouselHandle {
  goTo: (index: number) => void;
}

interface CarouselProps<Item> extends Pick<ViewProps, 'style'> {
  items: readonly Item[];
  /** In a press handler, `aimedAt` gives the item that was aimed at, even if the page has just turned. */
  renderItem: (item: Item, index: number, aimedAt: () => Item) => ReactNode;
  /** Without it or an `aspectRatio`, it fills the height that is left. */
  height?: number;
  aspectRatio?: number;
  dots?: 'over' | 'under' | 'none';
  dotsLook?: DotsLook;
  loop?: boolean;
  /** Turns by itself after so many milliseconds, while its screen is in front. */
  turnEvery?: number;
  /** How many milliseconds a page takes to settle. */
  turnDuration?: number;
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
  dotsLook,
  loop = false,
  turnEvery,
  turnDuration = duration.stately,
  vertical = false,
  onIndexChange,
  style,
  ref,
}: CarouselProps<Item>) {
  const inFront = useIsInFront();
  const prefersStill = useReducedMotion();
  const still = useIsScreenReaderOn() || prefersStill;
  const frame = useRef<ViewInstance>(null);
  const several = items.length > 1;
  const pages = { count: items.length, loop: loop && several };
  const { page, position, swipe, turnTo, onLayout } = usePager({
    pages,
    swipeable: several && !vertical,
    turnEvery: several && inFront && !still ? turnEvery : undefined,
    isInUse: () => hasFocus(frame.current),
    turnDuration,
    onIndexChange,
  });

  const pageAtTouch = useAtTouch(page);
  const aimedAt = () => items[itemIndexOf(pageAtTouch(REACTION_MS), pages)] as Item;

  const index = itemIndexOf(page, pages);
  useImperativeHandle(ref, () => ({ goTo: (target) => turnTo(page + target - index) }));

  const fills = height === undefined && aspectRatio === undefined;
  return (
    <View ref={frame} style={[fills && styles.fill, style]} {...dragIsNoPress}>
      <GestureDetector gesture={swipe}>
        <View
          collapsable={false}
          style={[styles.frame, fills ? styles.fill : { height, aspectRatio }]}
          onLayout={onLayout}
        >
          {pagesAround(page, pages).map((near) => {
            const itemIndex = itemIndexOf(near, pages);
            return (
              <Page key={near} page={near} position={position} vertical={vertical}>
                <View style={styles.fill} {...outOfReach(near !== page)}>
                  {renderItem(items[itemIndex] as Item, itemIndex, aimedAt)}
                </View>
              </Page>
            );
          })}
        </View>
      </GestureDetector>
      {dots !== 'none' && (
        <PageDots
          count={items.length}
          index={index}
          look={dotsLook}
          style={styles[dots]}
          onTurn={(step) => turnTo(page + step)}
        />
      )}
    </View>
  );
}

interface PageProps {
  page: number;
  position: SharedValue<number>;
  vertical: boolean;
  children: ReactNode;
}

function Page({ page, position, vertical, children }: PageProps) {
  const shifted = useAnimatedStyle(() => {
    // Rounded, because a tiny number would be written with an exponent.
    const shift = `${Math.round((page - position.get()) * 10_000) / 100}%` as const;
    return { transform: [vertical ? { translateY: shift } : { translateX: shift }] };
  });
  return <Animated.View style={[StyleSheet.absoluteFill, shifted]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: cutOff,
  over: { position: 'absolute', bottom: space.md },
  under: { marginTop: space.md - space.xs },
});
