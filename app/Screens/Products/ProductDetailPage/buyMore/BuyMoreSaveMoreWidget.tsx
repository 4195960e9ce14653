/*
 * Shows the tiers of an offer as radio cards, with the unit rows and the cart button inside the
 * chosen card. The state of tier, picks and sheets lives in one hook, whose result is handed whole
 * to the rows and to both sheets, so they all read and change the same picks. A product whose
 * record has no tiers gets nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Button } from '@/components/buttons/Button';
import { Choice } from '@/components/choices/Choice';
import { Tag } from '@/components/content/Tag';
import { TitledSection } from '@/features/carousels/TitledSection';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, space } from '@/foundation/theme/tokens';
import { isChanging } from '../model/currentProduct';
import { canBuy } from '../model/purchase';
import type { SectionProps } from '../useProductPage';
import { ChoiceSheet, OptionSheet } from './pickSheets';
import { tierBadge } from './tiers';
import { UnitRow } from './UnitRow';
import { useBuyMore } from './useBuyMore';

const TITLE = 'BUY MORE SAVE MORE';

/** Picks outlast a new record of the same product, but not the opening of another. */
export function BuyMoreSaveMoreWidget(props: SectionProps) {
  const { record, choice } = props.shown;
  return record.buyMoreSaveMore?.length > 0 ? <Tiers key={choice.sku} {...props} /> : null;
}

function Tiers({ page, shown }: SectionProps) {
  const { addToCart } = useLocalization().localize.fPCProductDetail;
  const buyMore = useBuyMore({ page, shown });
  const { rowKeys, optionGroup } = buyMore;
  // A tier text without a unit count, such as "BUY MANY, Get 10% OFF", gives no rows and must not
  // reach the cart as an empty list. With options, a missing pick does not disable the button: the
  // press is what brings up the message in the row.
  const canAdd = rowKeys.length > 0 && (optionGroup ? !isChanging(shown) : canBuy(shown));

  // Drawn only in the chosen card. The rows can move from card to card without losing anything, as
  // their picks are held by the hook.
  const units = (
    <View style={styles.units}>
      {optionGroup &&
        rowKeys.map((key, index) => (
          <UnitRow key={key} rowKey={key} number={index + 1} buyMore={buyMore} />
        ))}
      <Button
        title={addToCart}
        label={`${addToCart}: ${shown.record.buyMoreSaveMore[buyMore.chosenTier]}`}
        variant="secondary"
        disabled={!canAdd}
        onPress={buyMore.addToCart}
      />
    </View>
  );

  // One pair of sheets serves all rows; the key held as a sheet's subject says which row is being
  // picked for.
  return (
    <TitledSection title={TITLE}>
      <View role="radiogroup" aria-label={TITLE} style={styles.tiers}>
        {shown.record.buyMoreSaveMore.map((tier, position) => {
          const isChosen = position === buyMore.chosenTier;
          const badge = tierBadge(tier);
          return (
            <Card key={position} flush style={isChosen && styles.chosen}>
              <Choice
                kind="radio"
                label={tier}
                checked={isChosen}
                trailing={badge && <Tag title={badge} look="accent" style={styles.badge} />}
                style={styles.tier}
                onPress={() => buyMore.chooseTier(tier)}
              />
              {isChosen && units}
            </Card>
          );
        })}
      </View>
      <OptionSheet buyMore={buyMore} />
      <ChoiceSheet buyMore={buyMore} />
    </TitledSection>
  );
}

const styles = StyleSheet.create({
  tiers: { gap: space.sm, marginHorizontal: space.lg },
  chosen: { borderColor: color.ink },
  tier: { minHeight: 52, paddingHorizontal: space.md },
  badge: { alignSelf: 'center' },
  units: { gap: space.md, paddingHorizontal: space.md, paddingBottom: space.md },
});
