import { useMoveToCart } from '@/features/wishlist/useMoveToCart';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { useRequest } from '@/state/useRequest';

/** A move from the wishlist to the cart that is pending until both previews show it. */
export function useMoveFromPreview({ onMoved }: { onMoved: () => void }) {
  const { isInFront } = useNavigate();
  const previews = useRequest(HomeResourcesAPIAction);

  async function finish(message: string | null) {
    if (!isInFront()) return;
    await previews.send();
    onMoved();
    if (message) showSnackbar(message, { length: 'short', maxLines: 1 });
  }

  const { moveToCart, pending } = useMoveToCart(({ message }) => void finish(message));
  return { moveToCart, pending: pending || previews.pending };
}
