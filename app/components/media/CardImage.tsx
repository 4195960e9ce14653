import { CachedImage, type CachedImageProps } from './CachedImage';

export type CardImageProps = Pick<CachedImageProps, 'address' | 'fit'>;

/** On a phone the usual image is cheap enough for the cards of a long list. */
export function CardImage({ address, fit }: CardImageProps) {
  return <CachedImage address={address} fit={fit} />;
}
