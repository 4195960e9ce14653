/*
 * Lists the offers for a product as cards under a heading, or draws nothing when there are none.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { HtmlText } from '@/components/content/HtmlText';
import { List } from '@/components/content/List';
import { TitledSection } from '@/features/carousels/TitledSection';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ProductOffer } from '@/foundation/records/product';
import { space } from '@/foundation/theme/tokens';

/**
 * Undefined, `[]` and `[{}]` all give null, heading included. Only the first entry is tested for
 * being empty.
 */
export function ProductAvailableOffersWidget({ offers }: { offers?: ProductOffer[] }) {
  // Called before the early return, since a hook has to run on each render, with or without
  // offers.
  const { localize } = useLocalization();
  // The back end says "none" with one empty offer.
  if (!offers?.[0] || Object.keys(offers[0]).length === 0) return null;

  return (
    <TitledSection title={localize.fPCProductDetail.availableOffers}>
      <View style={styles.cards}>
        <List>
          {offers.map((offer, position) => (
            <ProductAvailableOfferCard key={position} {...offer} />
          ))}
        </List>
      </View>
    </TitledSection>
  );
}

function ProductAvailableOfferCard({ voucher, title, description }: ProductOffer) {
  // Only a literal `true` brings the ticket; a missing `voucher` gives the tag. The ternaries turn
  // an empty text into null, where `&&` would leave an empty string directly in the `View`,
  // outside a `Text`.
  return (
    <Card tinted style={styles.card}>
      <Icon name={voucher === true ? 'ticket' : 'tag'} size={20} tone="accent" />
      <View style={styles.words}>
        {title ? <Text variant="bodyStrong">{title}</Text> : null}
        {description ? <HtmlText html={description} variant="caption" tone="secondary" /> : null}
      </View>
    </Card>
  );
}

/**
 * `flex: 1` makes long texts wrap beside the icon.
 */
const styles = StyleSheet.create({
  cards: { gap: space.sm, marginHorizontal: space.lg },
  card: { flexDirection: 'row' },
  words: { flex: 1, gap: space.xxs },
});
