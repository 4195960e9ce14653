/* Headers that know nothing of the shop: they ask for nothing and lead nowhere by themselves. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { size } from '@/foundation/theme/tokens';
import { HeaderBar, HeaderTitle } from './HeaderBar';

interface BackHeaderProps {
  title?: string;
  onBackPress?: () => void;
  rightIconShow?: boolean;
  onSearchPress?: () => void;
  onWishlistPress?: () => void;
  onCartPress?: () => void;
}

export function BackHeader({
  title,
  onBackPress,
  rightIconShow,
  onSearchPress,
  onWishlistPress,
  onCartPress,
}: BackHeaderProps) {
  const icons = (
    <>
      <IconButton icon="search" label="Search" onPress={() => onSearchPress?.()} />
      <IconButton icon="heart" label="Wishlist" onPress={() => onWishlistPress?.()} />
      <IconButton icon="bag" label="Cart" onPress={() => onCartPress?.()} />
    </>
  );
  return (
    <HeaderBar
      start={<IconButton icon="back" label="Back" onPress={() => onBackPress?.()} />}
      end={rightIconShow && icons}
    >
      {title ? <HeaderTitle title={title} /> : null}
    </HeaderBar>
  );
}

interface MenuBackButtonProps {
  title?: string;
  /** At the right end. */
  end?: ReactNode;
  onPressBack: () => void;
}

/** The back arrow of the sign-in pages. */
export function MenuBackButton({ title, end, onPressBack }: MenuBackButtonProps) {
  return (
    <HeaderBar
      start={<IconButton icon="back" label="Back" onPress={() => onPressBack()} />}
      end={end}
    >
      <View style={styles.centred}>{title ? <HeaderTitle title={title} /> : null}</View>
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, flexDirection: 'row', justifyContent: 'center', marginRight: size.touch },
});
