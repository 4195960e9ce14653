/* The pictures that the back end puts among the products of a list. They lead nowhere. */
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/media/Picture';
import type { ProductListBanner } from '@/foundation/records/catalogue';
import { radius } from '@/foundation/theme/tokens';

interface BannerCardProps {
  productBanner: Partial<Pick<ProductListBanner, 'image' | 'imageList'>>;
}

/** As high as the row it stands in. */
export function FPCPLPGridProductBannerCard({ productBanner }: BannerCardProps) {
  return (
    <View style={styles.tile}>
      <Picture uri={productBanner.image} height="100%" radius={radius.lg} style={styles.cover} />
    </View>
  );
}

export function FPCPLPListProductBannerCard({ productBanner }: BannerCardProps) {
  return <Picture uri={productBanner.imageList} height={162.5} radius={radius.lg} />;
}

const styles = StyleSheet.create({
  // Alone in the last row, it has no neighbour to take its height from.
  tile: { flexGrow: 1, minHeight: 200 },
  cover: { position: 'absolute' },
});
