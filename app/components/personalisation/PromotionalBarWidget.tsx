/*
 * Shows a bar of promotional messages that turns by itself and leaves as the page scrolls.
 * `usePromotions` loads the campaign when the screen gains focus and reads the answer from the
 * store, where all bars find the same data. `PromotionalBar` then chooses between the carousel, an
 * empty strip of the same height, and nothing. `destinationOf` turns a message into a place to go,
 * and decides whether its page can be pressed at all.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '@/components/basics/ErrorBoundary';
import { useFullWidth } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { LeavesOnScroll, type ScrollProps } from '@/components/headers/LeavesOnScroll';
import { Carousel } from '@/components/media/Carousel';
import { AppConfiguration } from '@/foundation/configuration';
import { AppBannerRedirectionTypes } from '@/foundation/constants/banners';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { bannerDestination } from '@/foundation/navigation/bannerDestination';
import type { Destination } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { PromotionalBarMessage } from '@/foundation/records/personalisation';
import { asText } from '@/foundation/text';
import { color, space } from '@/foundation/theme/tokens';
import { leavesLowWindow } from '@/platform/lowWindow';
import { DYCustomCodePromotionalBarAction } from '@/state/actions/personalisation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { promotionsIn } from './campaigns';
import { withVisitor } from './withVisitor';

/**
 * Shared by the carousel and the reserved strip, so the content below doesn't jump when the
 * promotions arrive.
 */
const HEIGHT = 36;
const TURN_MS = 4000;

/** The retailer's promotions, one after another. Without any it takes no space. */
export function PromotionalBarWidget(props: ScrollProps) {
  return (
    <ErrorBoundary>
      <View {...leavesLowWindow}>
        <PromotionalBar {...props} />
      </View>
    </ErrorBoundary>
  );
}

function PromotionalBar({ scrollY }: ScrollProps) {
  const { promotions, isExpected } = usePromotions();
  const width = useFullWidth();
  // An empty list has two meanings. Before the first answer the space is held, and after an answer
  // without promotions it is given up.
  if (promotions.length === 0) return isExpected ? <View style={styles.reserved} /> : null;

  return (
    <LeavesOnScroll scrollY={scrollY} by={50} rises={20} fades>
      <Carousel
        // Each visit loads the promotions again. Only different ones restart the carousel.
        key={promotions.map(({ message }) => message).join()}
        loop
        dots="none"
        height={HEIGHT}
        turnEvery={TURN_MS}
        items={promotions}
        style={[styles.bar, { width }]}
        renderItem={(promotion, _, aimedAt) => (
          <PromotionPage promotion={promotion} aimedAt={aimedAt} />
        )}
      />
    </LeavesOnScroll>
  );
}

/** After the first response, every bar knows at once whether there are promotions. */
let hasHeard = false;

/** All bars show the same campaign, so a new page has its bar before its own response comes. */
function usePromotions() {
  const dispatch = useAppDispatch();
  // Read from `hasHeard` once, on mounting. A bar that mounts after the first answer therefore
  // starts without reserving space, while one that is already waiting is released by its own
  // `load`.
  const [isExpected, setIsExpected] = useState(!hasHeard);

  async function load() {
    const selectors = [AppConfiguration.dyHomePromotionalBarSelector];
    const request = await withVisitor({ selectors, type: 'OTHER', data: [] });
    await dispatch(DYCustomCodePromotionalBarAction(request));
    // Set after the dispatch has been awaited, so the space isn't given up while the answer is
    // still on its way.
    hasHeard = true;
    setIsExpected(false);
  }

  useOnFocus(() => void load());

  const latest = useAppSelector((state) => state.DYReducer.dyPromotionalBarData?.choices);
  const [choices] = useLastKnown(latest);
  return { promotions: promotionsIn({ choices }), isExpected };
}

function destinationOf({
  detailClick,
  detailNaviagtion: target,
}: PromotionalBarMessage): Destination | undefined {
  // The click type is compared in lower case, so its capitals don't matter. Another type, or a
  // target without a link, gives undefined, which makes the page plain text.
  if (asText(detailClick).toLowerCase() !== 'pagenavigation' || !target?.link) return undefined;
  // Unlike a home banner's, the link to a list is always a web-shop address.
  return target.type === AppBannerRedirectionTypes.productListPage
    ? ['ProductList', { title: target.title, url: target.link }]
    : bannerDestination(target);
}

interface PromotionPageProps {
  promotion: PromotionalBarMessage;
  aimedAt: () => PromotionalBarMessage;
}

function PromotionPage({ promotion, aimedAt }: PromotionPageProps) {
  const { navigate } = useNavigate();
  const { message, isShowDetail, isShowDetailText, backgroundColor, textColor } = promotion;
  // With `||`, an empty colour falls back to the theme just as a missing one does. The text colour
  // below works the same way.
  const page = [styles.page, { backgroundColor: backgroundColor || color.surface }];

  // Built once for both outcomes below, so a message looks the same whether or not it can be
  // pressed. The detail text is drawn in either case, and `isShowDetail` merely decides its
  // underline.
  const words = (
    <Text
      variant="caption"
      align="center"
      numberOfLines={2}
      style={{ color: textColor || color.ink }}
    >
      {message}{' '}
      <Text variant="captionStrong" style={isShowDetail === true && styles.underlined}>
        {isShowDetailText}
      </Text>
    </Text>
  );

  // Asks `aimedAt` at the moment of the press instead of using `promotion`, since the carousel may
  // be turning. The message it returns can differ from the one that made this page pressable, so
  // the destination is checked again.
  function open() {
    const destination = destinationOf(aimedAt());
    if (destination) navigate(...destination);
  }

  // Without a destination there is no `Touchable`, so the message isn't offered as something to
  // press.
  if (!destinationOf(promotion)) return <View style={page}>{words}</View>;
  return (
    <Touchable style={page} onPress={open}>
      {words}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  reserved: { height: HEIGHT },
  bar: { alignSelf: 'center' },
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: space.md },
  underlined: { textDecorationLine: 'underline' },
});
