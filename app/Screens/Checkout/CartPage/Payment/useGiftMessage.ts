import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { currentCustomer } from '@/foundation/customer';
import { useDraft } from '@/foundation/drafts';
import { showSnackbar } from '@/foundation/messages/messages';
import type { CartData } from '@/foundation/records/cart';
import type { ApiResponse } from '@/foundation/records/common';
import { giftedWins } from '@/foundation/storage/selections';
import { saveGiftMessageAction } from '@/state/actions/cart';
import { useAppDispatch } from '@/state/hooks';
import { linesOf } from '../blocks/cartFacts';
import type { Checkout } from './useCheckout';

export const LONGEST_GIFT_MESSAGE = 135;

const GIFT_MESSAGE = 'giftMessage';

/** What the device keeps of a message: enough to know it again with its win, but not its text. */
const marksOf = (cart: CartData | undefined, message: string) =>
  linesOf(cart).map((line) => {
    const win = 'auctionId' in line ? line.auctionId : undefined;
    return bytesToHex(sha256(utf8ToBytes(JSON.stringify([currentCustomer(), win, message]))));
  });

export type GiftMessage = ReturnType<typeof useGiftMessage>;

/**
 * Won auctions can be paid one by one, while the back end keeps a single message for all of them. So a
 * saved message counts only if this device knows that it is for one of these wins.
 */
export function useGiftMessage({ state, draft, update, change, changing }: Checkout) {
  const dispatch = useAppDispatch();
  /** Nothing while the gift option is closed. */
  const [typed, setTyped] = useDraft<string | undefined>(draft, GIFT_MESSAGE, undefined);
  const { cart, savedGiftMessage: inCart } = state;
  const isAuction = state.cartType === 'auction';
  /** Nothing until the device has answered. */
  const [known, setKnown] = useState<string[]>();
  useEffect(() => void giftedWins.get().then((marks) => setKnown(marks ?? [])), []);

  const isOwn =
    !isAuction || marksOf(cart, inCart ?? '').some((mark) => known?.includes(mark) === true);
  const saved = isOwn ? inCart : undefined;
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
        if (isAuction) {
          const marks = isGift ? marksOf(cart, giftMessage) : [];
          setKnown(marks);
          void giftedWins.set(marks);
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
    if (isAuction && !known) return false;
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
    /** Saved, but perhaps for another win. */
    leftOut: known && !isOwn ? inCart : undefined,
    error: isTooLong ? `At most ${LONGEST_GIFT_MESSAGE} characters` : undefined,
    save: () => send(true, text),
    saveTyped,
    isSaving: changing === GIFT_MESSAGE,
    cancel,
  };
}
