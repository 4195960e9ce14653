import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useLatest } from '@/foundation/hooks/useLatest';

/**
 * The amount of a bid. It follows the next bid, except while it is being edited: the buttons send
 * what the field shows. An amount above the next bid stays when a rival bids.
 */
export function useAmount(nextBid: number) {
  const [value, setValue] = useState(`${nextBid}`);
  const [isEditing, setIsEditing] = useState(false);
  const [followed, setFollowed] = useState(nextBid);
  const latest = useLatest({ nextBid, isTyping: isEditing && Number(value) > 0 });

  // Not caught up with at a blur, which in a browser comes just before the press of a button.
  if (followed !== nextBid) {
    setFollowed(nextBid);
    const isOvertaken = value === `${followed}` || Number(value) < nextBid;
    if (!isEditing && isOvertaken) setValue(`${nextBid}`);
  }

  function finishWith(digits: string) {
    Keyboard.dismiss();
    setValue(digits);
  }

  return {
    /** Back to the next bid, unless another amount is already being typed. */
    reset() {
      if (!latest.current.isTyping) setValue(`${latest.current.nextBid}`);
    },
    field: {
      value,
      onChangeText: setValue,
      onFocus: () => setIsEditing(true),
      onBlur: () => setIsEditing(false),
      onStep: finishWith,
      onSubmitEditing: () => finishWith(`${Math.max(Number(value), nextBid)}`),
    },
  };
}
