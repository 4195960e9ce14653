import { useEffect, useEffectEvent } from 'react';
import { expiryOf } from '@/features/paymentCards/cardRules';
import { SavedPaymentListAPIAction } from '@/state/actions/wallet';
import { useRequest } from '@/state/useRequest';
import type { CheckoutCard } from '../checkoutState';
import { cardFactsOf } from './cardFacts';

export type ExpiryOfCard = (card: CheckoutCard) => ReturnType<typeof expiryOf>;

/** The cart's cards come without their expiry dates, so these are read from the wallet. */
export function useExpiryDates(cards: CheckoutCard[]): ExpiryOfCard {
  // A card can do without its date, so a failure is not worth a message.
  const wallet = useRequest(SavedPaymentListAPIAction, { onFailure: () => {} });
  const savedIds = cards
    .map((card) => cardFactsOf(card).id)
    .filter(Boolean)
    .join();

  const load = useEffectEvent(() => void wallet.send());
  useEffect(() => {
    if (savedIds) load();
  }, [savedIds]);

  return (card) => {
    const { id } = cardFactsOf(card);
    const saved = wallet.result?.data?.cards?.find(({ cardId }) => cardId === id);
    return saved && expiryOf(saved);
  };
}
