import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { StavioInfo } from '@/foundation/records/catalogue';
import { space, type TextVariant } from '@/foundation/theme/tokens';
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
  /** The product page has larger type and longer labels than a card. */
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

  return (
    <View style={styles.lines}>
      {retailValue !== undefined && (
        <Text variant={look.aside} tone="secondary" struck={struckRetailValue}>
          {texts.estRetValue + retailValue}
        </Text>
      )}
      <View style={styles.prices}>
        {price !== undefined && (
          <Text variant={look.price} tone={product.isClearance === true ? 'danger' : 'ink'}>
            {price}
          </Text>
        )}
        {wasPrice !== undefined && (
          <Text variant="caption" tone="secondary" struck>
            {form === 'page' ? texts.was + wasPrice : wasPrice}
          </Text>
        )}
      </View>
      {saving !== undefined && (
        <Text variant={`${look.aside}Strong`} tone="danger">
          {texts.saveExtra + saving}
        </Text>
      )}
      <InstalmentLine stavio={product.stavio} variant={form === 'page' ? 'body' : 'caption'} />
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
  lines: { gap: space.xxs },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
  instalments: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xs },
});
