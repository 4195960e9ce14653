import { IconButton } from '@/components/basics/IconButton';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { HeaderBar, HeaderLogo, HeaderTitle } from './HeaderBar';
import type { ScrollProps } from './LeavesOnScroll';
import { ShopIcons, type ShopIconsProps } from './ShopIcons';

interface MenuHeaderProps extends ShopIconsProps, ScrollProps {
  menu?: boolean;
  /** In place of the menu, where the page lies over others. */
  back?: boolean;
  /** The logo stands where there is no title, unless this is false. */
  logo?: boolean;
  title?: string | null;
}

/** The header of the tabs. */
export function MenuHeader({
  menu = true,
  back = false,
  logo = true,
  title,
  scrollY,
  ...icons
}: MenuHeaderProps) {
  const { openDrawer, goBack } = useNavigate();
  const start = back ? (
    <IconButton icon="back" label="Back" onPress={goBack} />
  ) : (
    menu && <IconButton icon="menu" label="Menu" onPress={openDrawer} />
  );
  return (
    <HeaderBar scrollY={scrollY} start={start} end={<ShopIcons opensBy="navigate" {...icons} />}>
      {title ? <HeaderTitle title={title} /> : logo && <HeaderLogo />}
    </HeaderBar>
  );
}
