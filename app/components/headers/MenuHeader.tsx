import { IconButton } from '@/components/basics/IconButton';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { HeaderBar, HeaderLogo, HeaderTitle } from './HeaderBar';
import type { ScrollProps } from './LeavesOnScroll';
import { ShopIcons, type ShopIconsProps } from './ShopIcons';

interface MenuHeaderProps extends ShopIconsProps, ScrollProps {
  menu?: boolean;
  /** The logo stands where there is no title, unless this is false. */
  logo?: boolean;
  title?: string | null;
}

/** The header of the tabs. */
export function MenuHeader({
  menu = true,
  logo = true,
  title,
  scrollY,
  ...icons
}: MenuHeaderProps) {
  const { openDrawer } = useNavigate();
  return (
    <HeaderBar
      scrollY={scrollY}
      start={menu && <IconButton icon="menu" label="Menu" onPress={openDrawer} />}
      end={<ShopIcons opensBy="navigate" {...icons} />}
    >
      {title ? <HeaderTitle title={title} /> : logo && <HeaderLogo />}
    </HeaderBar>
  );
}
