import { Keyboard } from 'react-native';
import { forgetDraft, useDraft } from '@/foundation/drafts';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import { asText } from '@/foundation/text';
import { saveGiftMessageAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { linesOf } from '../blocks/cartFacts';
import type { Checkout } from './useCheckout';

const GIFT_MESSAGE = 'giftMessage';

interface Entered {
  text: string;
  /** The skus in the cart. */
  items: string[];
}

export type GiftMessage = ReturnType<typeof useGiftMessage>;

export function useGiftMessage({ state, update, change, changing }: Checkout) {
  const dispatch = useAppDispatch();
  const draft = `gift message, ${state.cartType}`;
  const [entered, setEntered] = useDraft<Entered | undefined>(draft, 'message', undefined);
  const items = linesOf(state.cart).map(({ product }) => asText(product?.sku));
  /** Nothing while the gift option is closed, nor for other items than it was typed for. */
  const typed = entered?.items.some((sku) => items.includes(sku)) ? entered.text : undefined;
  const setTyped = (message: string) => setEntered({ text: message, items });
  const saved = state.savedGiftMessage;
  const text = typed ?? saved ?? '';

  function changeTo(isGift: boolean, giftMessage: string, confirms = true) {
    const cartCode = state.cart?.cartCode;
    return {
      id: GIFT_MESSAGE,
      send: () => dispatch(saveGiftMessageAction({ isGift, giftMessage, cartCode })),
      onAccepted: ({ message }: ApiResponse) => {
        forgetDraft(draft);
        update({ savedGiftMessage: isGift ? giftMessage : undefined });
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
    if (text !== (saved ?? '')) return (await change(changeTo(text !== '', text, false))).isSaved;
    forgetDraft(draft);
    return true;
  }

  function cancel() {
    if (saved !== undefined) send(false, text.length > 1 ? text : '');
    setEntered(undefined);
  }

  return {
    giftOptionExpanded: typed !== undefined,
    expand: () => setTyped(text),
    text,
    setTyped,
    saved,
    save: () => send(true, text),
    saveTyped,
    isSaving: changing === GIFT_MESSAGE,
    cancel,
  };
}
