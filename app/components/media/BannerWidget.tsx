import { StyleSheet } from 'react-native';
import { usePageWidth } from '@/components/basics/Screen';
import { Touchable } from '@/components/basics/Touchable';
import { radius, space } from '@/foundation/theme/tokens';
import { Carousel } from './Carousel';
import { WholePicture } from './WholePicture';

const BANNER_HEIGHT = 135;

interface BannerWidgetProps<Banner> {
  banners?: readonly Banner[];
  /** The space above it. */
  top?: number;
  onPressBannerSlideHandler?: (banner: Banner) => void;
}

/** Offer banners to swipe through, each shown whole. */
export function BannerWidget<Banner extends { image?: string | null; title?: string | null }>({
  banners = [],
  top = 0,
  onPressBannerSlideHandler,
}: BannerWidgetProps<Banner>) {
  const width = usePageWidth() - 2 * space.lg;
  return (
    <Carousel
      items={banners}
      height={BANNER_HEIGHT}
      dots="under"
      style={{ marginTop: top }}
      renderItem={(banner, index) => (
        <Touchable
          label={banner.title || `Offer ${index + 1}`}
          feedback="none"
          style={styles.page}
          onPress={() => onPressBannerSlideHandler?.(banner)}
        >
          <WholePicture
            uri={banner.image}
            maxWidth={width}
            maxHeight={BANNER_HEIGHT}
            radius={radius.lg}
          />
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
