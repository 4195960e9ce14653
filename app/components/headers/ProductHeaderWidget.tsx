import { IconButton } from '@/components/basics/IconButton';
import type { IconName } from '@/components/basics/iconPaths';
import { Touchable } from '@/components/basics/Touchable';
import { AppConstant } from '@/foundation/constants/retailer';
import type { WishlistParams } from '@/foundation/navigation/params/cart';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { AuctionsPill } from './AuctionsPill';
import { HeaderBar, HeaderLogo, HeaderTitle } from './HeaderBar';
import type { ScrollProps } from './LeavesOnScroll';
import { ShopIcons, type ShopIconsProps } from './ShopIcons';

/** `cartType` and `screen` are handed on to the wishlist, if both are given. */
interface ProductHeaderProps
  extends ShopIconsProps, ScrollProps, Pick<WishlistParams, 'cartType' | 'screen'> {
  back?: boolean;
  /** The header never goes back by itself. */
  onPressBack?: () => void;
  icon?: IconName;
  title?: string | null;
  /** Where there is no title, the logo stands and leads home. */
  MarvixLogo?: boolean;
  /** The title is a button that leads to the auctions. */
  isZAPDP?: boolean;
  /** Of the title and the back arrow. */
  color?: string;
  background?: string;
}

/** The header of the pages that lie over the tabs. */
export function ProductHeaderWidget({
  back = true,
  onPressBack,
  icon = 'back',
  title,
  MarvixLogo = false,
  isZAPDP = false,
  color,
  background,
  cartType,
  screen,
  scrollY,
  ...icons
}: ProductHeaderProps) {
  const wishlistParams = cartType && screen ? { cartType, screen } : undefined;
  const Title = isZAPDP ? AuctionsButton : HeaderTitle;

  return (
    <HeaderBar
      background={background}
      scrollY={scrollY}
      start={
        back && (
          <IconButton icon={icon} label="Back" color={color} onPress={() => onPressBack?.()} />
        )
      }
      end={<ShopIcons opensBy="push" wishlistParams={wishlistParams} {...icons} />}
    >
      {title ? <Title title={title} tint={color} /> : MarvixLogo && <HomeButton />}
    </HeaderBar>
  );
}

function HomeButton() {
  const { navigate } = useNavigate();
  return (
    <Touchable
      label={`${AppConstant.AppName} home`}
      hitSlop={{ top: 9, bottom: 9 }}
      onPress={() => navigate('Home')}
    >
      <HeaderLogo />
    </Touchable>
  );
}

function AuctionsButton({ title }: { title: string }) {
  const { navigate } = useNavigate();
  return <AuctionsPill title={title} onPress={() => navigate('HomeAuctions')} />;
}
