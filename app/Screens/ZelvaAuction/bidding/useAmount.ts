import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useAtTouch } from '@/components/basics/taps';
import { useLatest } from '@/foundation/hooks/useLatest';

/** Rivals can bid while the finger is on its way, and nobody reacts faster than this. */
const REACTION_MS = 150;

/** What an amount that follows the rivals' bids was when the shopper decided to tap. */
export const useAmountSeen = (amount: number) => useAtTouch(amount, REACTION_MS);

/** Outlives a card, which its list removes when it is scrolled away. */
export interface KeptAmount {
  read: () => string | undefined;
  write: (entered: string | undefined) => void;
}

/**
 * The amount of a bid: the next one, until the shopper enters another. That stays while it is being
 * edited, and for as long as it is above the next bid. `kept` brings it back to a card that was scrolled away.
 */
export function useAmount(nextBid: number, kept?: KeptAmount) {
  const [entered, setEntered] = useState(() =>
    Number(kept?.read()) > nextBid ? kept?.read() : undefined,
  );
  useEffect(() => kept?.write(entered), [kept, entered]);
  const [isEditing, setIsEditing] = useState(false);
  const [followed, setFollowed] = useState(nextBid);
  const enteredAtTouch = useAtTouch(entered);
  const nextBidSeen = useAmountSeen(nextBid);
  const latest = useLatest({ isTyping: isEditing && Number(entered) > 0 });
  const value = entered ?? `${nextBid}`;

  // Not checked at a blur, which in a browser comes just before the press of a button.
  if (followed !== nextBid) {
    setFollowed(nextBid);
    if (!isEditing && Number(entered) <= nextBid) setEntered(undefined);
  }

  function finishWith(digits: string) {
    Keyboard.dismiss();
    setEntered(digits);
  }

  return {
    /** For use in a press handler: what the field showed when the finger came down. */
    amountAtTouch: () => Number(entered ?? enteredAtTouch() ?? nextBidSeen()),
    /** Back to the next bid, unless another amount is already being typed. */
    reset() {
      if (!latest.current.isTyping) setEntered(undefined);
    },
    field: {
      value,
      onChangeText: setEntered,
      onFocus() {
        setIsEditing(true);
        setEntered(value);
      },
      onBlur: () => setIsEditing(false),
      onStep: finishWith,
      onSubmitEditing: () => finishWith(`${Math.max(Number(value), nextBid)}`),
    },
  };
}
