import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeepClear } from '@/components/overlays/KeepClear';
import { color, size, space } from '@/foundation/theme/tokens';
import {
  type KeyboardAwareScrollViewRef,
  KeyboardStickyView,
  PageScrollView,
} from '@/platform/keyboard';

export type ScreenScroller = KeyboardAwareScrollViewRef;

interface ScreenProps extends Pick<ScrollViewProps, 'refreshControl' | 'onScroll'> {
  /** Stays at the top, under the status bar. */
  header?: ReactNode;
  /** Stays at the bottom, in a white bar, or above the keyboard: the page's main action. */
  footer?: ReactNode;
  /** The content scrolls, has the page's margins and keeps a focused field above the keyboard. */
  scroll?: boolean;
  scrollRef?: Ref<ScreenScroller>;
  /** On a tablet the page keeps to a narrow column, as forms should. */
  narrow?: boolean;
  background?: 'surface' | 'page';
  /** The tab bar below keeps clear of the home indicator already. */
  aboveTabs?: boolean;
  children?: ReactNode;
}

/** The frame of every page: background, safe areas, and a limit to its width on tablets. */
export function Screen({
  header,
  footer,
  scroll = false,
  scrollRef,
  refreshControl,
  onScroll,
  narrow = false,
  background = 'surface',
  aboveTabs = false,
  children,
}: ScreenProps) {
  const insets = useSafeAreaInsets();
  const [footerHeight, setFooterHeight] = useState(0);
  const column = [styles.column, { maxWidth: narrow ? size.column : size.page }];
  const edges = {
    paddingLeft: insets.left,
    paddingRight: insets.right,
    paddingBottom: aboveTabs ? 0 : insets.bottom,
    backgroundColor: footer ? color.surface : color[background],
  };

  return (
    <View style={[styles.fill, edges]}>
      <View style={[styles.header, { paddingTop: insets.top }]}>
        <View style={column}>{header}</View>
      </View>
      <View style={[styles.fill, { backgroundColor: color[background] }]}>
        {scroll ? (
          <PageScrollView
            ref={scrollRef}
            refreshControl={refreshControl}
            onScroll={onScroll}
            scrollEventThrottle={100}
            bottomOffset={space.huge + (footer ? footerHeight : 0)}
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            contentContainerStyle={[column, styles.scrolled]}
          >
            {children}
          </PageScrollView>
        ) : (
          <View style={[styles.fill, column]}>{children}</View>
        )}
      </View>
      {footer ? (
        <KeyboardStickyView
          offset={{ opened: edges.paddingBottom }}
          style={styles.footer}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        >
          <KeepClear />
          <View style={[column, styles.footerContent]}>{footer}</View>
        </KeyboardStickyView>
      ) : null}
    </View>
  );
}

/** For a band that reaches the edges of the window, where the page is narrower. */
export function useFullWidth() {
  const insets = useSafeAreaInsets();
  return useWindowDimensions().width - insets.left - insets.right;
}

/** How wide the content of a page is, for grids and pagers. */
export const usePageWidth = () => Math.min(useFullWidth(), size.page);

const TABLET_WIDTH = 700;

/** A grid has twice as many columns on a tablet as on a phone. */
export function useColumns(onPhone: number) {
  return usePageWidth() > TABLET_WIDTH ? 2 * onPhone : onPhone;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { width: '100%', alignSelf: 'center' },
  header: { zIndex: 1, backgroundColor: color.surface },
  scrolled: { flexGrow: 1, padding: space.lg, paddingBottom: space.xxl, gap: space.lg },
  footer: { borderTopWidth: 1, borderTopColor: color.line, backgroundColor: color.surface },
  footerContent: { paddingHorizontal: space.lg, paddingVertical: space.md, gap: space.sm },
});
