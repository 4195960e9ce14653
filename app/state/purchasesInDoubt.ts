import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { createAction, type Reducer } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { currentTime } from '@/foundation/clock';
import { currentCustomer } from '@/foundation/customer';
import { keptPurchases } from '@/foundation/storage/keptPurchases';
import { useAppDispatch, useAppSelector } from './hooks';

/** Who buys what. */
type Subject = string;

/**
 * `what` is a product, a cart or an auction. The device remembers it after a sign-out, so it must not
 * tell there who has bought what.
 */
export const subjectFor = (what: string): Subject =>
  bytesToHex(md5(utf8ToBytes(`${currentCustomer()} ${what}`)));

interface Settled {
  subject: Subject;
  outcome: 'placed' | 'refused' | 'inDoubt' | 'neverPlaced';
}

export const purchaseSent = createAction<Subject>('PURCHASE_SENT');
export const purchaseSettled = createAction('PURCHASE_SETTLED', (settled: Settled) => ({
  payload: { ...settled, at: currentTime() },
}));

interface InDoubt {
  subjects: readonly Subject[];
  /** In doubt as well, if the app ends before the response. */
  underWay?: Subject;
  /** When each was last bought. */
  boughtAt?: Readonly<Record<Subject, number>>;
}

export const purchasesRecalled = createAction<InDoubt>('PURCHASES_RECALLED');

/** What may have been bought without being confirmed. It outlasts a sign-out. */
export const PurchasesInDoubtReducer: Reducer<InDoubt> = (state = { subjects: [] }, action) => {
  // One that is sent while another is under way will be ignored.
  if (purchaseSent.match(action)) {
    return { ...state, underWay: state.underWay ?? action.payload };
  }
  if (purchasesRecalled.match(action)) return { ...state, ...action.payload };
  if (!purchaseSettled.match(action)) return state;
  const { subject, outcome, at } = action.payload;
  const { boughtAt } = state;
  // A refusal says nothing about the purchase before it.
  if (outcome === 'refused') return { subjects: state.subjects, boughtAt };
  const others = state.subjects.filter((other) => other !== subject);
  return {
    subjects: outcome === 'inDoubt' ? [...others, subject] : others,
    boughtAt: outcome === 'placed' ? { ...boughtAt, [subject]: at } : boughtAt,
  };
};

/** Keeps them on the device, because people close an app that seems to hang. */
export function useKeptPurchasesInDoubt() {
  const dispatch = useAppDispatch();
  const { subjects, underWay, boughtAt } = useAppSelector((state) => state.PurchasesInDoubtReducer);
  const [isRecalled, setIsRecalled] = useState(false);

  useEffect(() => {
    void keptPurchases.get().then((kept) => {
      if (kept) dispatch(purchasesRecalled(kept));
      setIsRecalled(true);
    });
  }, [dispatch]);

  useEffect(() => {
    if (!isRecalled) return;
    const inDoubt = underWay ? [...subjects, underWay] : subjects;
    if (inDoubt.length > 0 || boughtAt) void keptPurchases.set({ subjects: inDoubt, boughtAt });
    else void keptPurchases.remove();
  }, [isRecalled, subjects, underWay, boughtAt]);
}
