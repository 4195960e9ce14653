/*
 * Draws a grid of selling points, a titled grid of pictures, and a charity card with a counter
 * under its banner. Content arrives through props, and the fixed wording comes from the
 * localisation. The selling points and the charity card report presses through callbacks, while
 * the picture grid takes none. No state is kept here, so what is drawn follows from the props and
 * the language alone.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { Picture } from '@/components/media/Picture';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { UniqueSellingPointEntry } from '@/foundation/records/home';
import { COLORS } from '@/foundation/theme/colors';
import { IMAGES } from '@/foundation/theme/images';
import { color, radius, space } from '@/foundation/theme/tokens';
import { Grid } from './Grid';
import { TextGradient } from './TextGradient';

/**
 * Two colours, each used twice in turn, so that the gradient goes back and forth along the text
 * and does not pass just once from one colour to the other.
 */
const SHIMMER = [
  COLORS.colorB2B6E9,
  COLORS.color6F76D0,
  COLORS.colorB2B6E9,
  COLORS.color6F76D0,
] as const;

interface UniqueSellingPointWidgetProps {
  uniqueSellingPoints: UniqueSellingPointEntry[];
  onPressUniqueSellingPointCard: (point: UniqueSellingPointEntry) => void;
}

export function UniqueSellingPointWidget({
  uniqueSellingPoints,
  onPressUniqueSellingPointCard,
}: UniqueSellingPointWidgetProps) {
  // A handler is passed for each point, linked or not. UniqueSellingPointCard decides whether it
  // is used.
  return (
    <Grid
      items={uniqueSellingPoints}
      columns={2}
      renderItem={(point) => (
        <UniqueSellingPointCard ups={point} onPress={() => onPressUniqueSellingPointCard(point)} />
      )}
    />
  );
}

function UniqueSellingPointCard({
  ups,
  onPress,
}: {
  ups: UniqueSellingPointEntry;
  onPress: () => void;
}) {
  // Both parts are needed to make a card pressable. The type merely has to be present, while the
  // link must also be non-empty: a point with a type and an empty link stays a plain card.
  const isLinked = ups.type != null && Boolean(ups.link);
  // Built once and placed in either wrapper below, so linked and unlinked cards look the same.
  // Image, title and description are each left out when missing, and then leave no gap behind. The
  // icon is hidden from screen readers, which get the texts alone.
  const content = (
    <>
      {ups.image ? <Image source={ups.image} alt="" aria-hidden style={styles.pointIcon} /> : null}
      {ups.title ? (
        <Text variant="bodyStrong" align="center">
          {ups.title}
        </Text>
      ) : null}
      {ups.description ? (
        <Text variant="caption" tone="secondary" align="center">
          {ups.description}
        </Text>
      ) : null}
    </>
  );
  // A card that leads nowhere is a plain view: it gives no feedback when pressed, and onPress is
  // dropped.
  if (!isLinked) return <View style={styles.point}>{content}</View>;
  return (
    <Touchable feedback="sink" style={styles.point} onPress={onPress}>
      {content}
    </Touchable>
  );
}

interface HowWeLumoraWidgetProps {
  title?: string | null;
  bannerData: { image: string }[];
}

export function HowWeLumoraWidget({ title, bannerData }: HowWeLumoraWidgetProps) {
  const { localize } = useLocalization();
  // The fallback is applied before toUpperCase, so a null title does not throw, and the localised
  // heading is put in capitals as well.
  return (
    <View style={styles.story}>
      <Text role="heading" variant="subtitle" align="center" style={styles.storyTitle}>
        {(title ?? localize.home.howWeLumora).toUpperCase()}
      </Text>
      <Grid
        items={bannerData}
        columns={2}
        renderItem={({ image }) => <Picture uri={image} fit="contain" radius={radius.lg} />}
      />
    </View>
  );
}

interface NourioBannerWidgetProps {
  /** How many meals have been given. */
  title: string;
  /**
   * The banner is drawn with the given ratio, or as a square when the ratio is missing or zero.
   */
  banner: string;
  ratio?: number | null;
  onPressKnowMoreAction: () => void;
}

/** The retailer's charity programme. */
export function NourioBannerWidget({
  title,
  banner,
  ratio,
  onPressKnowMoreAction,
}: NourioBannerWidgetProps) {
  const { home } = useLocalization().localize;
  // The logo and its line are children of the picture and are positioned absolutely, so they lie
  // over its lower left corner and take no room in the layout. The title is shown just as it
  // comes: any grouping of digits must already be in the string.
  return (
    <Card flush style={styles.charity}>
      <Picture uri={banner} aspectRatio={ratio || 1} fit="fill">
        <View style={styles.programme}>
          <Image
            source={IMAGES.nouriologo}
            alt=""
            aria-hidden
            contentFit="contain"
            style={styles.logo}
          />
          <Text variant="subtitle">{home.yourNourios}</Text>
        </View>
      </Picture>
      <View style={styles.counter}>
        <TextGradient role="heading" variant="headline" align="center" colors={SHIMMER}>
          {title}
        </TextGradient>
        <Text tone="secondary" align="center">
          {home.providedStillCounting}
        </Text>
        <Button
          title={home.learnMore}
          variant="link"
          size="medium"
          titleStyle={styles.underlined}
          onPress={onPressKnowMoreAction}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  point: {
    flexGrow: 1,
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.md,
    paddingVertical: space.lg,
    borderRadius: radius.lg,
    backgroundColor: color.accentTint,
  },
  pointIcon: { width: 22, height: 22, marginBottom: space.xs },
  story: { gap: space.md },
  storyTitle: { letterSpacing: 2, marginHorizontal: space.lg },
  charity: { marginHorizontal: space.lg },
  programme: { position: 'absolute', left: space.lg, bottom: space.md, gap: space.xxs },
  logo: { width: 36, height: 38 },
  counter: { alignItems: 'center', padding: space.lg, paddingBottom: space.sm },
  underlined: { textDecorationLine: 'underline' },
});
