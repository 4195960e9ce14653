import { StyleSheet, type ViewProps } from 'react-native';
import { Tag } from '@/components/content/Tag';
import { badgeOf, type Flagged } from './productFacts';

/** For a picture's corner: "Clearance", else the product's badge, else nothing. */
export function ProductFlag({ product, style }: { product: Flagged } & Pick<ViewProps, 'style'>) {
  const isClearance = product.isClearance === true;
  const title = isClearance ? 'Clearance' : badgeOf(product);
  if (title === undefined) return null;
  return <Tag title={title} look={isClearance ? 'live' : 'ink'} style={[styles.flag, style]} />;
}

const styles = StyleSheet.create({ flag: { maxWidth: 120 } });
