import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { giftDraft } from '@/foundation/constants/drafts';
import { keepDraft, useDraft } from '@/foundation/drafts';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import { giftedWins } from '@/foundation/storage/selections';
import { asText } from '@/foundation/text';
import { saveGiftMessageAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { linesOf } from '../blocks/cartFacts';
import type { Checkout } from './useCheckout';

export const LONGEST_GIFT_MESSAGE = 135;

const GIFT_MESSAGE = 'giftMessage';
const MESSAGES = 'messages';

interface TypedGift {
  text: string;
  /** The skus in the order. */
  items: string[];
  /** The cart changes with each order. A guest's also does with the sign-in, and so has none here. */
  cartCode?: string | null;
}

export type GiftMessage = ReturnType<typeof useGiftMessage>;

/**
 * A message stays with its order. The fixed-price cart is one order, whatever is swapped in it, but
 * won auctions can be paid one by one, while the back end knows a single message for all of them.
 */
export function useGiftMessage({ state, update, change, changing }: Checkout) {
  const dispatch = useAppDispatch();
  const draft = giftDraft(state.cartType);
  const [messages, setMessages] = useDraft<TypedGift[]>(draft, MESSAGES, []);
  const isAuction = state.cartType === 'auction';

  const items = linesOf(state.cart).map(({ product }) => asText(product?.sku));
  const cartCode = state.isLogin ? state.cart?.cartCode : undefined;
  const isOwn = (message: TypedGift) =>
    isAuction
      ? message.items.some((sku) => items.includes(sku))
      : !message.cartCode || !cartCode || message.cartCode === cartCode;
  const others = isAuction ? messages.filter((message) => !isOwn(message)) : [];
  /** Nothing while the gift option is closed. */
  const typed = messages.find(isOwn)?.text;
  const setTyped = (text: string) => setMessages([{ text, items, cartCode }, ...others]);
  const inCart = state.savedGiftMessage;
  const [gifted, setGifted] = useState<string[]>();
  useEffect(() => void giftedWins.get().then(setGifted), []);
  const isOfOthers = isAuction && gifted && !gifted.some((sku) => items.includes(sku));
  const saved = isOfOthers ? undefined : inCart;
  const shown = typed ?? saved ?? '';
  const text = shown.trim();
  const isTooLong = text.length > LONGEST_GIFT_MESSAGE;

  function changeTo(isGift: boolean, giftMessage: string, confirms = true) {
    const cartCode = state.cart?.cartCode;
    return {
      id: GIFT_MESSAGE,
      send: () => dispatch(saveGiftMessageAction({ isGift, giftMessage, cartCode })),
      onAccepted: ({ message }: ApiResponse) => {
        update({ savedGiftMessage: isGift ? giftMessage : undefined });
        if (isAuction) {
          setGifted(items);
          void giftedWins.set(items);
        }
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
    setMessages(others);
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
    /** For an order that was placed. */
    forget() {
      setMessages(others);
      keepDraft(draft, MESSAGES, others);
    },
  };
}
