import { IMAGES } from '@/foundation/theme/images';
import type { CardImageProps } from './CardImage';

/** In the browser's bundle a packaged picture reads as its address. */
const PLACEHOLDER = String(IMAGES.placeholder);

const whileLoading = {
  width: '100%',
  height: '100%',
  background: `url("${PLACEHOLDER}") center / cover`,
};

/**
 * One plain element, without a fade. The usual image takes several renders and a layer of its own
 * for each picture, which was half of all the work of scrolling a long list.
 */
export function CardImage({ address = PLACEHOLDER, fit }: CardImageProps) {
  return (
    <img
      key={address}
      src={address}
      alt=""
      loading="lazy"
      decoding="async"
      style={{ ...whileLoading, objectFit: fit }}
      onLoad={({ currentTarget }) => currentTarget.style.removeProperty('background')}
    />
  );
}
