/*
 * Turns a list of products into their distinct descriptions, cleaned and parted by dividers.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { HtmlText } from '@/components/content/HtmlText';
import type { OnAirProduct } from '@/foundation/records/liveTv';
import { cleanHTML } from '@/foundation/text';
import { space } from '@/foundation/theme/tokens';

/** The descriptions of one SKU or of a bundle's members. Sizes often share one, which shows once. */
export function ProductDescriptionWidget({ products }: { products: OnAirProduct[] }) {
  // An empty long text falls back to the short one, just as a missing one does.
  const texts = products.map((sku) => sku.longDescription || sku.shortDescription);

  // The set keeps the order of first appearance and makes the texts usable as keys. Empty ones go
  // before positions are counted, so no divider stands above the first.
  return (
    <View style={styles.descriptions}>
      {[...new Set(texts)].filter(Boolean).map((html, position) => (
        <Fragment key={html}>
          {position > 0 && <Divider />}
          <HtmlText html={cleanHTML(html)} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ descriptions: { gap: space.md } });
