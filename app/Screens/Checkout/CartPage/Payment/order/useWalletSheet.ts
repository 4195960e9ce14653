import { useRef, useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { ApplePayOutcome, GooglePayOutcome } from '@/platform/payments/sheetRecords';
import { useOnSignOut } from '@/state/listening';

export type WalletSheet = ReturnType<typeof useWalletSheet>;

/** Waits for the phone's own payment sheet, which may answer late or never. */
export function useWalletSheet() {
  const [isOpen, setIsOpen] = useState(false);
  const giveUp = useRef(() => {});
  const close = () => giveUp.current();

  // The amount may have changed by the time the shopper is back.
  useOnFocus(() => close);
  useOnSignOut(close);

  /** Resolves with nothing if the shopper gives up or leaves the page first. */
  async function answerOf<Outcome extends ApplePayOutcome | GooglePayOutcome>(
    sheet: Promise<Outcome>,
  ) {
    const givenUp = new Promise<undefined>(
      (resolve) => (giveUp.current = () => resolve(undefined)),
    );
    setIsOpen(true);
    const outcome = await Promise.race([sheet, givenUp]).finally(() => setIsOpen(false));
    if (!outcome) void sheet.then((late) => 'complete' in late && late.complete(false));
    return outcome;
  }

  return { answerOf, isOpen, close };
}
