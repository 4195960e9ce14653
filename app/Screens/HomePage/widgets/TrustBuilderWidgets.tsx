/*
 * Shows three tiles side by side for Trustpilot, Google and BBB. The first two take figures and
 * link from the data, the third has a fixed text and a link from the constants. TrustTile supplies
 * the frame, the name and the tap for all three, and its children fill in the details.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { SignInMark } from '@/components/basics/SignInMark';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { ProductRating } from '@/components/content/ProductRating';
import { AppLinks } from '@/foundation/constants/retailer';
import type { TrustWidgetsData } from '@/foundation/records/home';
import { countOf } from '@/foundation/text';
import { color, radius, space } from '@/foundation/theme/tokens';
import { openLink } from '@/platform/links';

/** What others say of the retailer. Each tile opens its source outside the app. */
export function TrustBuilderWidgets({ widgetsData }: { widgetsData: Partial<TrustWidgetsData> }) {
  // Either record may be missing. Its tile is still drawn, but without figures, and it cannot be
  // pressed because the link is missing too.
  const { trustpilot, google } = widgetsData;
  return (
    <View style={styles.row}>
      <TrustTile
        name="Trustpilot"
        mark={<Icon name="star" filled tone="success" />}
        link={trustpilot?.providerLink}
      >
        <Detail>Reviews {trustpilot?.reviewsCount}</Detail>
        <View style={styles.verdict}>
          <Stars rating={trustpilot?.rating} />
          <Text variant="fineStrong">{trustpilot?.ratingLabel}</Text>
        </View>
      </TrustTile>

      <TrustTile name="Google" mark={<SignInMark provider="Google" />} link={google?.providerLink}>
        <View style={styles.verdict}>
          <Text variant="fineStrong">{google?.rating}</Text>
          <Stars rating={google?.rating} />
        </View>
        <Detail>{countOf(google?.reviewsCount ?? '', 'Review')}</Detail>
      </TrustTile>

      <TrustTile name="BBB" mark={<Icon name="shield" tone="link" />} link={AppLinks.bureauProfile}>
        <Detail>Better Business Bureau</Detail>
      </TrustTile>
    </View>
  );
}

interface TrustTileProps {
  name: string;
  mark: ReactNode;
  link?: string;
  children: ReactNode;
}

function TrustTile({ name, mark, link, children }: TrustTileProps) {
  // The link is tested twice: disabled keeps the tile from reacting, and the test in the handler
  // narrows the type to a string for openLink.
  return (
    <Touchable
      role="link"
      feedback="sink"
      disabled={!link}
      style={styles.tile}
      onPress={() => link && openLink(link)}
    >
      {mark}
      <Text variant="bodyStrong">{name}</Text>
      {children}
    </Touchable>
  );
}

/**
 * Shared so that the stars of both providers have one size, small enough for a third of the row. A
 * missing rating is passed on as undefined.
 */
const Stars = ({ rating }: { rating?: number }) => (
  <ProductRating rating={rating} size={11} gap={1} />
);

/**
 * Takes nodes and not a string, since a text followed by a count in braces arrives as two
 * children.
 */
const Detail = ({ children }: { children: ReactNode }) => (
  <Text variant="fine" tone="secondary" align="center">
    {children}
  </Text>
);

/**
 * In a narrow tile the verdict wraps, so the label moves below the stars instead of being
 * squeezed; the column gap applies just while they stand side by side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm, marginHorizontal: space.lg },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.xs,
    paddingVertical: space.md,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.lg,
  },
  verdict: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: space.xs,
  },
});
