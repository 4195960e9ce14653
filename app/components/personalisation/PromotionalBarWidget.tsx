import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '@/components/basics/ErrorBoundary';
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
import { DYCustomCodePromotionalBarAction } from '@/state/actions/personalisation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { promotionsIn } from './campaigns';
import { withVisitor } from './withVisitor';

const HEIGHT = 36;
const TURN_MS = 4000;

/** The retailer's promotions, one after another. Without any it takes no space. */
export function PromotionalBarWidget(props: ScrollProps) {
  return (
    <ErrorBoundary>
      <PromotionalBar {...props} />
    </ErrorBoundary>
  );
}

function PromotionalBar({ scrollY }: ScrollProps) {
  const promotions = usePromotions();
  if (promotions.length === 0) return null;

  return (
    <LeavesOnScroll scrollY={scrollY} by={50} rises={20} fades>
      <Carousel
        // Every visit brings a new answer; only other promotions start the round over.
        key={promotions.map(({ message }) => message).join()}
        loop
        dots="none"
        height={HEIGHT}
        turnEvery={TURN_MS}
        items={promotions}
        renderItem={(promotion) => <PromotionPage promotion={promotion} />}
      />
    </LeavesOnScroll>
  );
}

/** All bars show the same campaign, so a new page has its bar before its own answer comes. */
function usePromotions() {
  const dispatch = useAppDispatch();
  useOnFocus(() => {
    const selectors = [AppConfiguration.dyHomePromotionalBarSelector];
    void withVisitor({ selectors, type: 'OTHER', data: [] }).then((request) =>
      dispatch(DYCustomCodePromotionalBarAction(request)),
    );
  });

  const latest = useAppSelector((state) => state.DYReducer.dyPromotionalBarData?.choices);
  const [choices] = useLastKnown(latest);
  return promotionsIn({ choices });
}

function destinationOf({
  detailClick,
  detailNaviagtion: target,
}: PromotionalBarMessage): Destination | undefined {
  if (asText(detailClick).toLowerCase() !== 'pagenavigation' || !target?.link) return undefined;
  // Unlike a home banner's, the link to a list is always a web-shop address.
  return target.type === AppBannerRedirectionTypes.productListPage
    ? ['ProductList', { title: target.title, url: target.link }]
    : bannerDestination(target);
}

function PromotionPage({ promotion }: { promotion: PromotionalBarMessage }) {
  const { navigate } = useNavigate();
  const { message, isShowDetail, isShowDetailText, backgroundColor, textColor } = promotion;
  const destination = destinationOf(promotion);
  const page = [styles.page, { backgroundColor: backgroundColor || color.surface }];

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

  if (!destination) return <View style={page}>{words}</View>;
  return (
    <Touchable style={page} onPress={() => navigate(...destination)}>
      {words}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: space.md },
  underlined: { textDecorationLine: 'underline' },
});
