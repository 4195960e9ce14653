import { IconButton, type IconButtonProps } from '@/components/basics/IconButton';

interface WishlistHeartProps extends Pick<IconButtonProps, 'disc' | 'disabled' | 'style'> {
  saved: boolean;
  /** Tells the hearts of a list apart for screen readers. */
  productName?: string;
  onPress: () => void;
}

/** Lay it beside a pressable card, over its picture: screen readers can't reach a button in a button. */
export function WishlistHeart({ saved, productName, onPress, ...props }: WishlistHeartProps) {
  const action = saved ? 'Remove from wishlist' : 'Add to wishlist';
  return (
    <IconButton
      icon="heart"
      label={productName ? `${action}: ${productName}` : action}
      disc="glass"
      tone={saved ? 'danger' : 'ink'}
      filled={saved}
      onPress={() => onPress()}
      {...props}
    />
  );
}
