/*
 * Draws a list's pager in two sizes, a compact stepper and a full row with numbered pages. Both
 * count pages from 0, add one just for display, and render nothing below two pages. `linksOf`
 * turns the props into a function that gives a button its `disabled` flag and press handler, so
 * the range check lives in one place. No page is stored here: a press reports the wanted page, and
 * the pager moves once the owner passes a new `currentPage`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { color, radius, space } from '@/foundation/theme/tokens';

const WINDOW = 3;

/** Up to three neighbouring pages that include the current one. */
export function pageWindow(currentPage: number, totalPages: number) {
  // The inner `min` pulls the window back at the end, and the outer `max` lifts it to 0 when there
  // are fewer pages than the window holds. Page 9 of 10 gives min(8, 7) = 7, so 7, 8, 9. Page 1 of
  // 2 gives min(0, -1) = -1, raised to 0, so 0, 1.
  const first = Math.max(0, Math.min(currentPage - 1, totalPages - WINDOW));
  return Array.from({ length: Math.min(WINDOW, totalPages) }, (_, step) => first + step);
}

interface AuctionPaginationProps {
  /** From 0, like the page that is reported. */
  currentPage: number;
  totalPages: number;
  onPageChange: (page: number) => void;
}

/**
 * Callers may ask for a page outside the range: on page 0 the "previous" target is -1, which comes
 * back disabled.
 */
const linksOf =
  ({ currentPage, totalPages, onPageChange }: AuctionPaginationProps) =>
  (page: number) => ({
    disabled: page === currentPage || page < 0 || page >= totalPages,
    onPress: () => onPageChange(page),
  });

/** "2 / 5" between two arrows, for the end of a narrow bar. */
export function PageStepper(props: AuctionPaginationProps) {
  const { currentPage, totalPages } = props;
  if (totalPages < 2) return null;
  const leadingTo = linksOf(props);
  return (
    <View role="navigation" aria-label="Pages" style={styles.stepper}>
      <PagerButton label="Previous page" icon="chevronLeft" {...leadingTo(currentPage - 1)} />
      <Text variant="captionStrong" tabular>{`${currentPage + 1} / ${totalPages}`}</Text>
      <PagerButton label="Next page" icon="chevronRight" {...leadingTo(currentPage + 1)} />
    </View>
  );
}

/** It reports only a press that leads to another page. */
export function AuctionPagination(props: AuctionPaginationProps) {
  const { currentPage, totalPages } = props;
  if (totalPages < 2) return null;
  const leadingTo = linksOf(props);

  return (
    <View role="navigation" aria-label="Pages" style={styles.pager}>
      <PagerButton label="First page" title="First" {...leadingTo(0)} />
      <PagerButton label="Previous page" icon="chevronLeft" {...leadingTo(currentPage - 1)} />
      {pageWindow(currentPage, totalPages).map((page) => (
        <PagerButton
          key={page}
          label={page === currentPage ? `Page ${page + 1}, current` : `Page ${page + 1}`}
          title={`${page + 1}`}
          isCurrent={page === currentPage}
          {...leadingTo(page)}
        />
      ))}
      <PagerButton label="Next page" icon="chevronRight" {...leadingTo(currentPage + 1)} />
      <PagerButton label="Last page" title="Last" {...leadingTo(totalPages - 1)} />
    </View>
  );
}

interface PagerButtonProps {
  label: string;
  title?: string;
  icon?: IconName;
  isCurrent?: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * `label`, `disabled` and `onPress` travel on to `Touchable` in the rest. If both are given, the
 * icon is drawn and the title is not.
 */
function PagerButton({ title, icon, isCurrent, ...touchable }: PagerButtonProps) {
  // The current page is disabled too, so `isCurrent` has to be tested first. Otherwise its number
  // would be muted on the ink fill.
  const tone = isCurrent ? 'inverse' : touchable.disabled ? 'muted' : 'ink';
  return (
    <Touchable
      repeats
      feedback="sink"
      hitSlop={space.xs}
      style={[styles.button, isCurrent && styles.current]}
      {...touchable}
    >
      {icon ? (
        <Icon name={icon} size={16} tone={tone} />
      ) : (
        <Text variant="captionStrong" tone={tone} tabular>
          {title}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pager: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.sm,
    paddingVertical: space.md,
  },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  button: {
    minWidth: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.md,
  },
  current: { borderColor: color.ink, backgroundColor: color.ink },
});
