import { createContext, use } from 'react';
import type { EnteredAmounts } from '../bidding/useAmount';
import type { PlaceBid } from '../bidding/useBidding';

/** What the page does for its cards. */
interface CardActions {
  /** The signed-in customer's number. */
  viewer?: string;
  /** The moment at which the rows were requested. */
  requestedAt?: number;
  placeBid: PlaceBid;
  enteredAmounts: EnteredAmounts;
  openQuickView: (auctionId: string) => void;
  /** The auction in the open quick view. */
  quickViewId?: string;
}

export const CardActionsContext = createContext<CardActions | undefined>(undefined);

export function useCardActions() {
  const actions = use(CardActionsContext);
  if (!actions) throw new Error('An auction card needs an AuctionCardHost above it.');
  return actions;
}
