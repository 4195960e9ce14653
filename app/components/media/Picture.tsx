import { StyleSheet, View, type ViewProps } from 'react-native';
import { readText } from '@/foundation/text';
import { CachedImage, type CachedImageProps } from './CachedImage';
import { pictureAddress } from './pictureAddress';

/** Up to this many points across, the small rendition still has two pixels for each. */
const SMALL_UP_TO = 200;

export interface PictureProps
  extends Pick<ViewProps, 'style' | 'children'>, Partial<Omit<CachedImageProps, 'address'>> {
  /** The address as the back end gave it. */
  uri?: string | null;
  /** The name for screen readers. Leave it out beside a text that says the same. */
  label?: string;
  /** Without it, as wide as its place. */
  width?: number;
  /** Without it, the `aspectRatio` decides. */
  height?: number | '100%';
  aspectRatio?: number;
  /** Ask for the small rendition. Follows from `width` where that is given. */
  small?: boolean;
  radius?: number;
}

/** A picture from the network, in a frame that has its size before it arrives. Children lie over it. */
export function Picture({
  uri,
  label,
  width,
  height,
  aspectRatio = 1,
  small,
  fit = 'cover',
  radius = 0,
  style,
  children,
  ...image
}: PictureProps) {
  const isSmall = small ?? (width !== undefined && width <= SMALL_UP_TO);
  const url = readText(uri);
  const address = url ? pictureAddress(url, isSmall ? 'small' : 'large') : undefined;
  const shape = height === undefined ? { aspectRatio } : { height };

  return (
    <View style={[styles.frame, { width: width ?? '100%', borderRadius: radius }, shape, style]}>
      <View
        accessible={Boolean(label)}
        role={label ? 'img' : undefined}
        aria-label={label}
        aria-hidden={!label}
        style={styles.canvas}
      >
        <CachedImage address={address} fit={fit} {...image} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  // Untouchable, or a mouse would drag the picture away instead of turning the page it lies on.
  canvas: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
