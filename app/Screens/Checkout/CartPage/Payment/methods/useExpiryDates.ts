import { useEffect, useEffectEvent } from 'react';
import { expiryOf } from '@/features/paymentCards/cardRules';
import { SavedPaymentListAPIAction } from '@/state/actions/wallet';
import { useRequest } from '@/state/useRequest';

/** The cart's cards come without their expiry dates, so these are read from the wallet. */
export function useExpiryDates(cardIds: (string | undefined)[]) {
  // A card can do without its date, so a failure is not worth a message.
  const wallet = useRequest(SavedPaymentListAPIAction, { onFailure: () => {} });
  const savedIds = cardIds.filter(Boolean).join();

  const load = useEffectEvent(() => void wallet.send());
  useEffect(() => {
    if (savedIds) load();
  }, [savedIds]);

  return (id: string | undefined) => {
    const card = wallet.result?.data?.cards?.find(({ cardId }) => cardId === id);
    return card && expiryOf(card);
  };
}
