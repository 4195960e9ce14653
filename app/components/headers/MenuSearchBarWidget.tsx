/*
 * Draws a pill with a fixed phrase and a carousel of hints, all inside one touchable that opens
 * the search page. Nothing is typed here: the text in `searched` is only handed to that page.
 * Given `scrollY`, the whole pill fades as the page scrolls.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Carousel } from '@/components/media/Carousel';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { color, radius, size, space, textStyle } from '@/foundation/theme/tokens';
import { leavesLowWindow } from '@/platform/lowWindow';
import { LeavesOnScroll, type ScrollProps } from './LeavesOnScroll';

/**
 * Milliseconds between two hints.
 */
const TURN_MS = 2500;

interface SearchBarProps extends ScrollProps {
  /**
   * Shows the magnifier. Like the microphone it is only a picture; a press on either opens the
   * search page.
   */
  search?: boolean;
  microphone?: boolean;
  /** What the page has found. The search page starts with this text. */
  searched?: string;
  /** Called after the search page has been opened. */
  onPressSearchContainer?: () => void;
}

/** Looks like a search field, but is one button that opens the search page. Brings its margins. */
export function MenuSearchBarWidget({
  search = true,
  microphone = true,
  searched,
  onPressSearchContainer,
  scrollY,
}: SearchBarProps) {
  const { push } = useNavigate();
  const { searchFor, searchProducts, searchCategories, searchBrands } =
    useLocalization().localize.search;
  // The order in which the hints turn. The touchable's label names only the products, so what a
  // screen reader hears doesn't change with the carousel.
  const hints = [searchProducts, searchCategories, searchBrands];

  // An empty `searched` counts as none, and the page then opens without parameters.
  function openSearch() {
    // Never back to an open search page, which would close the results above it.
    push('Search', searched ? { text: searched } : undefined);
    onPressSearchContainer?.();
  }

  // Halfway, at 75 of 150, the bar is at half opacity; it fades in place and doesn't rise. The
  // words are hidden from screen readers because the label already speaks for them.
  return (
    <LeavesOnScroll scrollY={scrollY} by={150} fades>
      <Touchable
        label={`${searchFor} ${searchProducts}`}
        feedback="sink"
        style={styles.bar}
        onPress={openSearch}
        {...leavesLowWindow}
      >
        {search && <Icon name="search" size={20} tone="secondary" />}
        <View aria-hidden style={styles.words}>
          <Text tone="secondary">{searchFor}</Text>
          <Carousel
            vertical
            loop
            dots="none"
            turnEvery={TURN_MS}
            height={textStyle.body.lineHeight}
            style={styles.hints}
            items={hints}
            renderItem={(hint) => <Text numberOfLines={1}>{hint}</Text>}
          />
        </View>
        {microphone && <Icon name="mic" size={20} tone="secondary" />}
      </Touchable>
    </LeavesOnScroll>
  );
}

/**
 * `pointerEvents: 'none'` lets touches on the words pass to the button, so the carousel can't be
 * swiped. Its `flex: 1` gives the hints the width left beside the fixed phrase.
 */
const styles = StyleSheet.create({
  bar: {
    height: size.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    marginHorizontal: space.lg,
    marginTop: space.xxs,
    marginBottom: space.md,
    paddingHorizontal: space.lg,
    borderRadius: radius.pill,
    backgroundColor: color.fill,
  },
  words: { flex: 1, flexDirection: 'row', gap: space.xs, pointerEvents: 'none' },
  hints: { flex: 1 },
});
