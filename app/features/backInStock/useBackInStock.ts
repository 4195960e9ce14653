import { useSheet } from '@/components/overlays/useSheet';
import { messageOf } from '@/foundation/messageOf';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { NotifyProductDataAction, NotifyProductDataClearAction } from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';

export type BackInStock = ReturnType<typeof useBackInStock>;

/**
 * Asks for an e-mail when a product is back in stock; `BackInStockNotice` draws what follows.
 * Only customers may ask: the page sends a guest to sign in, with its own way back.
 */
export function useBackInStock({ onPromised }: { onPromised?: (productID: string) => void } = {}) {
  const dispatch = useAppDispatch();
  const { isInFront } = useNavigate();
  const notice = useSheet<string | undefined>();

  const request = useRequest(NotifyProductDataAction, {
    onSuccess: ({ result, payload }) => {
      onPromised?.(payload.productID);
      if (isInFront()) notice.open(messageOf(result));
    },
  });

  return {
    notifyMe: (productID: string) => void request.send({ productID }),
    pending: request.pending,
    isNoticeOpen: notice.isOpen,
    message: notice.subject,
    closeNotice: () => {
      notice.close();
      dispatch(NotifyProductDataClearAction());
    },
  };
}
