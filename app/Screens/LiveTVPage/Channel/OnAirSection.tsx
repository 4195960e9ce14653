/*
 * Shows the item on air: a heading with the switch to product view, the card with its pickers and
 * price, two assurances and the accordions with the product details. It keeps no state of its own.
 * The page passes in the selection and both refs, which go on to `ItemCard`, and the switch
 * reports back through `onSwitchView`.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import type { IconName } from '@/components/basics/iconPaths';
import { Text } from '@/components/basics/Text';
import { Switch } from '@/components/choices/Switch';
import { Fading } from '@/features/onAir/onAirParts';
import type { Selection } from '@/features/onAir/useOnAir';
import { ProductAccordions } from '@/features/productDetails/ProductAccordions';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';
import { ItemCard } from './ItemCard';
import { ProductDescriptionWidget } from './ProductDescriptionWidget';

/**
 * Used twice: as the visible words, which are hidden from screen readers, and as the label of the
 * switch. It is therefore read out once.
 */
const SWITCH_VIEW = 'Switch to Product View';

/**
 * Everything here except `onSwitchView` is passed on to `ItemCard` as it is, so a new property
 * also reaches the card unless it is taken out first.
 */
interface OnAirSectionProps {
  selection: Selection;
  isStale: boolean;
  isProductView: boolean;
  priceLine: Ref<ViewInstance>;
  purchaseBlock: Ref<ViewInstance>;
  onSwitchView: (isProductView: boolean) => void;
}

export function OnAirSection({ onSwitchView, ...card }: OnAirSectionProps) {
  const { liveTV } = useLocalization().localize;
  const { item, shown, isBundle } = card.selection;
  const { shortDescription, longDescription, features } = shown.product;
  // A bundle is described by all its members, anything else by the SKU on show. With three SKUs on
  // one level, "Buy All" gives three products and a pick of Black gives one. A bundle with two
  // levels keeps to the SKU on show.
  const described = isBundle && !item.isTwoLevel ? item.skus : [shown];
  // The accordion gets a description only if the SKU on show has both a short and a long text. The
  // other members of a bundle are not asked.
  const description = shortDescription && longDescription && (
    <ProductDescriptionWidget products={described.map(({ product }) => product)} />
  );

  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Text role="heading" variant="section">
          {liveTV.currentlyOnAir}
        </Text>
        <Text aria-hidden variant="caption" tone="secondary" align="right" style={styles.fill}>
          {SWITCH_VIEW}
        </Text>
        <Switch label={SWITCH_VIEW} value={card.isProductView} onChange={onSwitchView} />
      </View>
      <Fading isStale={card.isStale}>
        <ItemCard {...card} />
      </Fading>
      <View style={styles.assurances}>
        <Assurance icon="truck" text={liveTV.freeShippingOver50} />
        <Assurance icon="tag" text={liveTV.everyonePaysFinalPrice} />
      </View>
      <ProductAccordions description={description} features={features} />
    </View>
  );
}

/**
 * The two assurances share the row equally, and the text takes the width left by the icon, so a
 * long one wraps instead of pushing its neighbour out.
 */
function Assurance({ icon, text }: { icon: IconName; text: string }) {
  return (
    <View style={styles.assurance}>
      <Icon name={icon} tone="accent" />
      <Text variant="caption" style={styles.fill}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.lg },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    marginHorizontal: space.lg,
    // On a low screen the price has to clear the fixed buttons.
    marginVertical: -space.sm,
  },
  fill: { flex: 1 },
  assurances: { flexDirection: 'row', gap: space.sm, marginHorizontal: space.lg },
  assurance: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: color.accentTint,
  },
});
