import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import { IMAGES } from '@/foundation/theme/images';
import { duration } from '@/foundation/theme/motion';
import { useRetries } from './useRetries';

export interface CachedImageProps {
  address?: string;
  fit: 'cover' | 'contain' | 'fill';
  /** Without one, a browser waits until the picture is nearly in view. */
  priority?: 'normal' | 'high';
  blurRadius?: number;
  onLoad?: (event: { source: { width: number; height: number } }) => void;
}

export function prefetchPicture(address: string) {
  Image.prefetch(address, 'memory-disk').catch(() => {});
}

/** Fills its place with the placeholder, and fades to the picture once that has arrived. */
export function CachedImage({ address, fit, ...image }: CachedImageProps) {
  const { attempts, onError } = useRetries(address);
  return (
    <Image
      key={attempts}
      source={address}
      recyclingKey={address}
      alt=""
      placeholder={IMAGES.placeholder}
      placeholderContentFit="cover"
      contentFit={fit}
      transition={duration.brisk}
      cachePolicy="memory-disk"
      style={StyleSheet.absoluteFill}
      onError={onError}
      {...image}
    />
  );
}
