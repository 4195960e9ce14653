import { useState } from 'react';
import { Keyboard } from 'react-native';
import { showSnackbar } from '@/foundation/messages/messages';
import { saveGiftMessageAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import type { Checkout } from './useCheckout';

const GIFT_MESSAGE = 'giftMessage';

export function useGiftMessage({ state, update, change, changing }: Checkout) {
  const dispatch = useAppDispatch();
  const [giftOptionExpanded, setGiftOptionExpanded] = useState(false);
  const [typed, setTyped] = useState<string>();
  const saved = state.savedGiftMessage;
  const text = typed ?? saved ?? '';

  function send(isGift: boolean, giftMessage: string) {
    Keyboard.dismiss();
    const cartCode = state.cart?.cartCode;
    change({
      id: GIFT_MESSAGE,
      send: () => dispatch(saveGiftMessageAction({ isGift, giftMessage, cartCode })),
      onAccepted: ({ message }) => {
        update({ savedGiftMessage: isGift ? giftMessage : undefined });
        if (message) showSnackbar(message, { maxLines: 2 });
      },
    });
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
    isSaving: changing === GIFT_MESSAGE,
    cancel,
  };
}
