import { useState } from 'react';
import { Keyboard } from 'react-native';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ApiResponse } from '@/foundation/records/common';
import { saveGiftMessageAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import type { Checkout } from './useCheckout';

const GIFT_MESSAGE = 'giftMessage';

export type GiftMessage = ReturnType<typeof useGiftMessage>;

export function useGiftMessage({ state, update, change, changing }: Checkout) {
  const dispatch = useAppDispatch();
  const [giftOptionExpanded, setGiftOptionExpanded] = useState(false);
  const [typed, setTyped] = useState<string>();
  const saved = state.savedGiftMessage;
  const text = typed ?? saved ?? '';

  function changeTo(isGift: boolean, giftMessage: string, confirms = true) {
    const cartCode = state.cart?.cartCode;
    return {
      id: GIFT_MESSAGE,
      send: () => dispatch(saveGiftMessageAction({ isGift, giftMessage, cartCode })),
      onAccepted: ({ message }: ApiResponse) => {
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
    const isSaved = !giftOptionExpanded || text === (saved ?? '');
    return isSaved || (await change(changeTo(text !== '', text, false))).isSaved;
  }

  function cancel() {
    if (saved !== undefined) send(false, text.length > 1 ? text : '');
    setTyped(undefined);
    setGiftOptionExpanded(false);
  }

  return {
    giftOptionExpanded,
    expand: () => setGiftOptionExpanded(true),
    text,
    setTyped,
    saved,
    save: () => send(true, text),
    saveTyped,
    isSaving: changing === GIFT_MESSAGE,
    cancel,
  };
}
