import { createAction, type Reducer } from '@reduxjs/toolkit';

interface Settled {
  /** What the purchase was for: a product, a cart or an auction. */
  subject: string;
  outcome: 'placed' | 'refused' | 'inDoubt';
}

export const purchaseSettled = createAction<Settled>('PURCHASE_SETTLED');

interface InDoubt {
  subjects: readonly string[];
}

/** What may have been bought without being confirmed, until a sign-out. */
export const PurchasesInDoubtReducer: Reducer<InDoubt> = (state = { subjects: [] }, action) => {
  // A refusal says nothing about the purchase before it.
  if (!purchaseSettled.match(action) || action.payload.outcome === 'refused') return state;
  const { subject, outcome } = action.payload;
  const others = state.subjects.filter((other) => other !== subject);
  return { subjects: outcome === 'inDoubt' ? [...others, subject] : others };
};
