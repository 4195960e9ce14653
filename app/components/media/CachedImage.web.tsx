import { IMAGES } from '@/foundation/theme/images';
import type { CachedImageProps } from './CachedImage';
import { useRetries } from './useRetries';

// In the browser's bundle a packaged picture reads as its address.
const placeholder = {
  width: '100%',
  height: '100%',
  background: `url("${String(IMAGES.placeholder)}") center / cover`,
};

export function prefetchPicture(address: string) {
  Object.assign(new Image(), { fetchPriority: 'high', src: address });
}

/**
 * One plain element, without a fade. The phones' image takes several renders here, and a layer of
 * its own for each picture, which was half of all the work of scrolling a long list.
 */
export function CachedImage({ address, fit, priority, blurRadius, onLoad }: CachedImageProps) {
  const { attempts, isWaiting, onError } = useRetries(address);
  if (!address || isWaiting) return <div style={placeholder} />;

  function show(picture: HTMLImageElement) {
    picture.style.removeProperty('background');
    onLoad?.({ source: { width: picture.naturalWidth, height: picture.naturalHeight } });
  }

  return (
    <img
      key={`${address} ${attempts}`}
      src={address}
      alt=""
      loading={priority ? 'eager' : 'lazy'}
      fetchPriority={priority === 'high' ? 'high' : 'auto'}
      decoding="async"
      style={{ ...placeholder, objectFit: fit, filter: blurRadius ? `blur(${blurRadius}px)` : '' }}
      onLoad={({ currentTarget }) => show(currentTarget)}
      onError={onError}
    />
  );
}
