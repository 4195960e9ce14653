/*
 * Shows a product's pictures in a swiper and lays its flag, heart and video button over them. The
 * picture URLs are worked out once and go to both the swiper and the zoom viewer. A press on a
 * page hands its index to the zoom sheet, which opens the viewer at that same picture. The swiper
 * can also stand alone, with or without presses.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Touchable } from '@/components/basics/Touchable';
import { WishlistHeart } from '@/components/buttons/WishlistHeart';
import { Carousel } from '@/components/media/Carousel';
import { Picture } from '@/components/media/Picture';
import { ZoomViewer } from '@/components/media/ZoomViewer';
import { useSheet } from '@/components/overlays/useSheet';
import { pictureUrls, type Pictures } from '@/features/product/pictureUrls';
import type { Flagged } from '@/features/product/productFacts';
import { ProductFlag } from '@/features/product/ProductFlag';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { SwatchImages } from '@/foundation/records/common';
import { space } from '@/foundation/theme/tokens';
import { usePictureFrame } from './Showcase';

interface PictureSwiperProps {
  /**
   * Entries without a URL are dropped before pages are counted, so an index counts shown pictures:
   * in [null, 'a', 'b'] the picture 'a' has index 0.
   */
  pictures: Pictures;
  radius?: number;
  /**
   * Width divided by height, so a larger number makes a lower frame.
   */
  aspectRatio?: number;
  /** Shows whole pictures, and fills the room beside them with their stretched edges. */
  isWhole?: boolean;
  /** Without it the pictures can't be pressed. */
  onPressPicture?: (index: number) => void;
}

/** Pictures with dots, as wide as their place. Other pictures start at their first. */
export function PictureSwiper({
  pictures,
  radius,
  aspectRatio = 1,
  isWhole = false,
  onPressPicture,
}: PictureSwiperProps) {
  const urls = pictureUrls(pictures);
  const frame = { radius, aspectRatio };
  // With no URL left, an empty picture keeps the same radius and ratio, so what stands below it
  // does not move up.
  if (urls.length === 0) return <Picture {...frame} />;

  // A whole picture is drawn after its two side strips and so lies on top of them. Each strip
  // covers half the width and stretches its copy a hundredfold away from its own outer side: a
  // strip 200 points wide shows just the outermost 2 points of the copy.
  const renderPage = (uri: string, index: number) =>
    onPressPicture ? (
      <Touchable
        label={`Enlarge picture ${index + 1}`}
        feedback="none"
        onPress={() => onPressPicture(index)}
      >
        {isWhole &&
          (['left', 'right'] as const).map((side) => (
            <View key={side} style={[styles.side, { [side]: 0 }]}>
              <Picture
                uri={uri}
                height="100%"
                fit="fill"
                style={[styles.edge, { transformOrigin: side }]}
              />
            </View>
          ))}
        <Picture
          uri={uri}
          {...frame}
          fit={isWhole ? 'contain' : 'cover'}
          priority={index === 0 ? 'high' : 'normal'}
        />
      </Touchable>
    ) : (
      <Picture uri={uri} {...frame} priority="normal" label={`Picture ${index + 1}`} />
    );

  // The joined URLs as key remount the carousel when the pictures change, which takes it back to
  // the first page. A new array with the same URLs keeps the shopper's place.
  return (
    <Carousel key={urls.join()} items={urls} aspectRatio={aspectRatio} renderItem={renderPage} />
  );
}

interface ProductImageProps {
  /**
   * The video button needs both isVideo and a video that is not empty.
   */
  product: Flagged & { images?: Partial<SwatchImages>; isVideo?: boolean; video?: string };
  isSaved?: boolean;
  /** Leaves room for the name in a sheet. */
  compact?: boolean;
  /** Without it there is no heart. */
  onPressProductWishlist?: () => void;
  /** In place of opening the full-screen player. */
  onPressVideo?: () => void;
}

/** A product's pictures with their zoom, its flag, its heart and the way to its video. */
export function ProductImageWidget({
  product,
  isSaved = false,
  compact,
  onPressProductWishlist,
  onPressVideo,
}: ProductImageProps) {
  const { navigate } = useNavigate();
  // The rest of the frame, aspectRatio and isWhole, is spread into the swiper. On a narrow page
  // 390 wide with 240 of room, the ratio is 1.625, above the widest crop of 1.2, so the pictures
  // stand whole.
  const { isRounded, ...frame } = usePictureFrame(compact);
  // The sheet's subject is the index of the pressed picture.
  const zoom = useSheet<number>();
  // The swiper filters this list again, which changes nothing in a list of URLs, so its indexes
  // also hold in the zoom viewer.
  const pictures = pictureUrls(product.images?.swatch);
  const { isVideo, video } = product;

  return (
    <View>
      <PictureSwiper pictures={pictures} {...frame} onPressPicture={zoom.open} />
      <ProductFlag product={product} inset={!isRounded} />
      {onPressProductWishlist && (
        <WishlistHeart
          saved={isSaved}
          style={[styles.heart, !isRounded && styles.heartInset]}
          onPress={onPressProductWishlist}
        />
      )}
      {isVideo && video ? (
        <IconButton
          icon="play"
          label="Play video"
          disc="glass"
          filled
          hitSlop={space.md}
          style={[styles.video, !isRounded && styles.videoInset]}
          onPress={onPressVideo ?? (() => navigate('FullScreenVideoPlayer', { video }))}
        />
      ) : null}
      <ZoomViewer
        open={zoom.isOpen}
        pictures={pictures}
        initialIndex={zoom.subject}
        onClose={zoom.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  side: { position: 'absolute', top: 0, bottom: 0, width: '50%', overflow: 'hidden' },
  // So wide that only the outermost pixels show.
  edge: { transform: [{ scaleX: 100 }] },
  heart: { position: 'absolute', top: 0, right: 0 },
  heartInset: { top: space.sm, right: space.md },
  video: { position: 'absolute', bottom: 0, right: 0 },
  videoInset: { bottom: space.sm, right: space.md },
});
