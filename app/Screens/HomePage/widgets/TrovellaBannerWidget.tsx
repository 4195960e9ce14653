/*
 * Shows a carousel of products on a tinted band, below a banner picture that carries the title.
 * Props not used here pass on to the carousel.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Picture } from '@/components/media/Picture';
import { ProductCarousel, type ProductCarouselProps } from '@/features/carousels/ProductCarousel';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';
import { TINTED_BAND } from './tintedBand';

interface TrovellaProps extends ProductCarouselProps {
  image?: string;
  title?: string | null;
  /**
   * An empty string falls back to the inverse colour as null does, whereas an empty title is kept
   * and just null or undefined brings the localized one.
   */
  titleColor?: string | null;
}

export function TrovellaBannerWidget({ image, title, titleColor, ...carousel }: TrovellaProps) {
  const { localize } = useLocalization();
  return (
    <View style={styles.section}>
      <View style={styles.margins}>
        <Picture uri={image} height={80} radius={radius.lg} style={styles.banner}>
          <Text
            role="heading"
            variant="headline"
            numberOfLines={1}
            style={{ color: titleColor || color.inverse }}
          >
            {title ?? localize.home.trovella}
          </Text>
        </Picture>
      </View>
      <ProductCarousel ground="tint" {...carousel} />
    </View>
  );
}

/**
 * The gap comes after the spread, so it wins over one in the shared band. The side margins belong
 * to the banner alone, and the carousel gets the full width.
 */
const styles = StyleSheet.create({
  section: { ...TINTED_BAND, gap: space.md },
  margins: { marginHorizontal: space.lg },
  banner: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.lg },
});
