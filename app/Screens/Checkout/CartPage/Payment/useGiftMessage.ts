import { Keyboard } from 'react-native';
import { useDraft } from '@/foundation/drafts';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import { saveGiftMessageAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { linesOf } from '../blocks/cartFacts';
import type { Checkout } from './useCheckout';

export const LONGEST_GIFT_MESSAGE = 135;

const GIFT_MESSAGE = 'giftMessage';

export type GiftMessage = ReturnType<typeof useGiftMessage>;

/**
 * Won auctions can be paid one by one, while the back end keeps a single message for all of them. So one
 * that was saved here for other wins stays out of this order.
 */
export function useGiftMessage({ state, draft, update, change, changing }: Checkout) {
  const dispatch = useAppDispatch();
  /** Nothing while the gift option is closed. */
  const [typed, setTyped] = useDraft<string | undefined>(draft, GIFT_MESSAGE, undefined);
  const { cart, savedGiftMessage: inCart } = state;
  const wins = linesOf(cart).flatMap((line) => ('auctionId' in line ? [line.auctionId] : []));
  const [lastSaved, setLastSaved] = useDraft<{ message?: string; wins: string[] }>(
    state.cartType === 'auction' ? 'gift of won auctions' : undefined,
    'lastSaved',
    { wins: [] },
  );
  const isForOthers =
    lastSaved.message === inCart &&
    lastSaved.wins.length > 0 &&
    !lastSaved.wins.some((win) => wins.includes(win));
  const saved = isForOthers ? undefined : inCart;
  const shown = typed ?? saved ?? '';
  const text = shown.trim();
  const isTooLong = text.length > LONGEST_GIFT_MESSAGE;

  function changeTo(isGift: boolean, giftMessage: string, confirms = true) {
    return {
      id: GIFT_MESSAGE,
      send: () =>
        dispatch(saveGiftMessageAction({ isGift, giftMessage, cartCode: cart?.cartCode })),
      onAccepted: ({ message }: ApiResponse) => {
        update({ savedGiftMessage: isGift ? giftMessage : undefined });
        setLastSaved(isGift ? { message: giftMessage, wins } : { wins: [] });
        if (confirms && message) showSnackbar(message, { maxLines: 2 });
      },
    };
  }

  function send(isGift: boolean, giftMessage: string) {
    Keyboard.dismiss();
    void change(changeTo(isGift, giftMessage));
  }

  /** Before an order: saves what was typed or emptied. Resolves false if that fails. */
  async function saveTyped() {
    if (text === (inCart ?? '')) return true;
    if (isTooLong) {
      showSnackbar('Nothing was ordered, because your gift message is too long.', { maxLines: 2 });
      return false;
    }
    return (await change(changeTo(text !== '', text, false))).isSaved;
  }

  function cancel() {
    if (saved !== undefined) send(false, text.length > 1 ? text : '');
    setTyped(undefined);
  }

  return {
    giftOptionExpanded: typed !== undefined,
    expand: () => setTyped(text),
    shown,
    text,
    setTyped,
    saved,
    error: isTooLong ? `At most ${LONGEST_GIFT_MESSAGE} characters` : undefined,
    save: () => send(true, text),
    saveTyped,
    isSaving: changing === GIFT_MESSAGE,
    cancel,
  };
}
