import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { StavioInfo } from '@/foundation/records/catalogue';
import { space, type TextVariant } from '@/foundation/theme/tokens';
import { FormerPrice } from './FormerPrice';
import {
  detailedSavingOf,
  instalmentsText,
  listedSavingOf,
  priceText,
  retailValueOf,
  wasPriceOf,
  type Priced,
} from './productFacts';

const FORMS = {
  card: { texts: 'fPCProductList', saving: listedSavingOf, price: 'price', aside: 'fine' },
  page: {
    texts: 'fPCProductDetail',
    saving: detailedSavingOf,
    price: 'headline',
    aside: 'caption',
  },
} as const;

interface PriceLinesProps {
  product: Priced;
  /** The product page has a large price with the rest beside it, and longer labels than a card. */
  form?: keyof typeof FORMS;
  struckRetailValue?: boolean;
}

/** Retail value, price, was-price, saving and instalments: each only where the product has it. */
export function PriceLines({ product, form = 'card', struckRetailValue }: PriceLinesProps) {
  const look = FORMS[form];
  const texts = useLocalization().localize[look.texts];
  const retailValue = retailValueOf(product);
  const price = priceText(product.price?.current);
  const wasPrice = wasPriceOf(product);
  const saving = look.saving(product);

  const retailLine = retailValue !== undefined && (
    <Text variant={look.aside} tone="secondary" struck={struckRetailValue}>
      {texts.estRetValue + retailValue}
    </Text>
  );
  const priceLine = price !== undefined && (
    <Text variant={look.price} tone={product.isClearance === true ? 'danger' : 'ink'}>
      {price}
    </Text>
  );
  const savingLine = saving !== undefined && (
    <Text variant={`${look.aside}Strong`} tone="danger">
      {texts.saveExtra + saving}
    </Text>
  );
  const instalmentLine = <InstalmentLine stavio={product.stavio} />;

  if (form === 'page') {
    return (
      <View style={styles.page}>
        {priceLine}
        <View style={styles.aside}>
          {retailLine}
          {wasPrice !== undefined && (
            <Text variant="caption" tone="secondary" struck>
              {texts.was + wasPrice}
            </Text>
          )}
          {savingLine}
          {instalmentLine}
        </View>
      </View>
    );
  }
  return (
    <View style={styles.lines}>
      {retailLine}
      <View style={styles.prices}>
        {priceLine}
        {wasPrice !== undefined && <FormerPrice price={wasPrice} />}
      </View>
      {savingLine}
      {instalmentLine}
    </View>
  );
}

interface InstalmentLineProps {
  stavio?: StavioInfo | null;
  variant?: Extract<TextVariant, 'caption' | 'body'>;
}

/** The Stavio mark and its offer, or nothing. */
export function InstalmentLine({ stavio, variant = 'caption' }: InstalmentLineProps) {
  const offer = instalmentsText(stavio);
  if (offer === undefined) return null;
  return (
    <View style={styles.instalments}>
      <Text variant={`${variant}Strong`} tone="accent">
        Stavio
      </Text>
      <Text variant={variant} tone="secondary">
        {offer}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
  aside: { flexShrink: 1 },
  lines: { gap: space.xxs },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
  instalments: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xs },
});
