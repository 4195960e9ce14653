import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Picture } from '@/components/media/Picture';
import { ZoomViewer } from '@/components/media/ZoomViewer';
import { useSheet } from '@/components/overlays/useSheet';
import type { YotPoReviewPhoto } from '@/foundation/records/reviews';
import { color, radius, size, space } from '@/foundation/theme/tokens';

const STRIP_PLACES = 4;
const THUMBNAIL_SIZE = 64;

interface ReviewPhotosProps {
  photos: readonly YotPoReviewPhoto[];
  /** A strip fills its width with four tiles, the last standing for the rest; thumbnails show all. */
  form: 'strip' | 'thumbnails';
}

/** Any tile opens all the photos in the viewer, at its own place. */
export function ReviewPhotos({ photos, form }: ReviewPhotosProps) {
  const viewer = useSheet<number>();
  const last = photos.at(-1);
  if (!last) return null;

  const isStrip = form === 'strip';
  const plain =
    isStrip && photos.length > STRIP_PLACES ? photos.slice(0, STRIP_PLACES - 1) : photos;
  const tileStyle = isStrip ? styles.stripTile : styles.thumbnail;

  return (
    <View style={isStrip ? styles.strip : styles.thumbnails}>
      {plain.map((photo, index) => (
        <ProductReviewPhotosCard
          key={index}
          media={photo}
          label={`Photo ${index + 1} of ${photos.length}`}
          style={tileStyle}
          onPressImageProduct={() => viewer.open(index)}
        />
      ))}
      {plain.length < photos.length && (
        <ProductReviewPhotosCard
          media={last}
          label={`All ${photos.length} photos`}
          caption={`+${photos.length - STRIP_PLACES}`}
          style={tileStyle}
          onPressImageProduct={() => viewer.open(plain.length)}
        />
      )}
      <ZoomViewer
        open={viewer.isOpen}
        pictures={photos.map((photo) => photo.original_url)}
        initialIndex={viewer.subject}
        onClose={viewer.close}
      />
    </View>
  );
}

interface ProductReviewPhotosCardProps {
  media: YotPoReviewPhoto;
  label: string;
  /** Stands over the photo, which is then veiled. */
  caption?: string;
  style: StyleProp<ViewStyle>;
  onPressImageProduct: () => void;
}

function ProductReviewPhotosCard({
  media,
  label,
  caption,
  style,
  onPressImageProduct,
}: ProductReviewPhotosCardProps) {
  return (
    <Touchable label={label} feedback="sink" style={style} onPress={() => onPressImageProduct()}>
      <Picture small uri={media.thumb_url} radius={radius.md} blurRadius={caption ? 0.6 : 0}>
        {caption ? (
          <View style={styles.veil}>
            <Text variant="price" tone="inverse">
              {caption}
            </Text>
          </View>
        ) : null}
      </Picture>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  strip: { maxWidth: size.column, flexDirection: 'row', marginHorizontal: -space.xs },
  stripTile: { width: `${100 / STRIP_PLACES}%`, paddingHorizontal: space.xs },
  thumbnails: { flexDirection: 'row', flexWrap: 'wrap', gap: space.sm },
  thumbnail: { width: THUMBNAIL_SIZE },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.scrim,
  },
});
