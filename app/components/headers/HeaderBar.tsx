/*
 * Lays out a header as a row of start, middle and end, and supplies the title and logo that can
 * fill the middle. The row sits in `LeavesOnScroll`, so it moves up with the page when it is given
 * `scrollY`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Logo from '@/assets/logo.svg';
import { PageTitle } from '@/components/basics/PageTitle';
import { AppConstant } from '@/foundation/constants/retailer';
import { color, size, space } from '@/foundation/theme/tokens';
import { LeavesOnScroll, type ScrollProps } from './LeavesOnScroll';

const HEIGHT = 52;

interface HeaderBarProps extends ScrollProps {
  /** The back or menu button. */
  start?: ReactNode;
  /** The icons at the right. */
  end?: ReactNode;
  background?: string;
  /** The title or the logo. */
  children?: ReactNode;
}

/** The row that every header is. Its outer icons line up with the page's margins. */
export function HeaderBar({
  start,
  end,
  background = color.surface,
  scrollY,
  children,
}: HeaderBarProps) {
  // Rises in proportion to the scroll: 75 of the 150 lifts the bar by 25 of its 50.
  return (
    <LeavesOnScroll scrollY={scrollY} by={150} rises={50}>
      <View style={[styles.bar, { backgroundColor: background }]}>
        {start}
        <View style={[styles.middle, !start && styles.first]}>{children}</View>
        {end}
      </View>
    </LeavesOnScroll>
  );
}

export function HeaderTitle({ title, tint = color.ink }: { title: string; tint?: string }) {
  return (
    <PageTitle variant="subtitle" numberOfLines={1} style={[styles.title, { color: tint }]}>
      {title}
    </PageTitle>
  );
}

export function HeaderLogo() {
  return (
    <View accessible role="img" aria-label={AppConstant.AppName}>
      <Logo width={116} height={26} />
    </View>
  );
}

/**
 * The blank space beside a 24-wide icon centred in its touch area; a touch size of 44 would give
 * 10.
 */
const ICON_INSET = (size.touch - 24) / 2;

/**
 * The bar's padding is reduced by the inset, so the drawn icon, not its touch area, meets the
 * margin. Without a start button, `first` adds the inset back for the title or logo.
 */
const styles = StyleSheet.create({
  bar: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.lg - ICON_INSET,
  },
  middle: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.xs,
    overflow: 'hidden',
  },
  first: { paddingLeft: ICON_INSET },
  title: { flexShrink: 1 },
});
