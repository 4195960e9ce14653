import { Touchable, type TouchableProps } from '@/components/basics/Touchable';
import { Picture, type PictureProps } from '@/components/media/Picture';
import type { HomeBanner } from '@/foundation/records/home';
import { radius } from '@/foundation/theme/tokens';

export type OnPressBanner = (banner: HomeBanner) => void;

interface BannerTileProps
  extends Pick<PictureProps, 'fit' | 'radius' | 'priority'>, Pick<TouchableProps, 'feedback'> {
  banner: HomeBanner;
  /** Square without one. */
  ratio?: number | null;
  onPress: OnPressBanner;
}

/** A banner's picture to press. Its words are part of the picture, so its title names it. */
export function BannerTile({
  banner,
  ratio,
  feedback = 'sink',
  onPress,
  ...picture
}: BannerTileProps) {
  return (
    <Touchable label={banner.title || 'Offer'} feedback={feedback} onPress={() => onPress(banner)}>
      <Picture
        uri={banner.image}
        aspectRatio={ratio || 1}
        fit="fill"
        radius={radius.lg}
        {...picture}
      />
    </Touchable>
  );
}
