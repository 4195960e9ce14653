import { useRef, useState, useSyncExternalStore } from 'react';
import { currentTime } from '@/foundation/clock';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { useLatest } from '@/foundation/hooks/useLatest';
import { createListeners } from '@/foundation/listeners';
import { hidePurchaseMessage, showPurchaseMessage } from '@/foundation/messages/messages';
import { isAway, onReturn } from '@/foundation/timeInView';
import { keepMessage } from '@/platform/keptMessage';
import type { PayloadArguments, RequestCreator } from './actionRecords';
import { useAppDispatch, useAppSelector } from './hooks';
import {
  purchaseOutcomeOf,
  unconfirmed,
  type PurchaseFamily,
  type PurchaseOutcome,
} from './purchaseOutcome';
import { purchaseSent, purchaseSettled, subjectFor } from './purchasesInDoubt';
import type { Payload } from './requests';
import { isCustomer } from './signInFlag';

/** Whoever buys the same again so soon may only be tapping on. */
const JUST_NOW_MS = 30_000;

interface PurchaseOptions<F extends PurchaseFamily> {
  /** Names what is bought, for `mayBeBought`. */
  subjectOf?: (payload: Payload<F>) => string | undefined;
  /** Shows a refusal in place of the snackbar. Not called once the screen has closed. */
  showRefusal?: (message: string) => void;
  /** The same for a purchase that may have been made. */
  showDoubt?: (message: string) => void;
}

/**
 * Sends a request that spends money, one attempt at a time. Unlike with `useRequest`, `send`
 * resolves with the real outcome even after the screen has closed. The hook shows every outcome
 * but `placed`. The caller shows that, in a snackbar if its screen is no longer focused.
 */
export function usePurchase<F extends PurchaseFamily>(
  creator: RequestCreator<F>,
  { subjectOf, showRefusal, showDoubt }: PurchaseOptions<F> = {},
) {
  const dispatch = useAppDispatch();
  const { subjects: inDoubt, boughtAt } = useAppSelector((state) => state.PurchasesInDoubtReducer);
  const [pending, setPending] = useState(false);
  // A second tap can come before the next render.
  const isSending = useRef(false);
  const latestShow = useLatest({ refused: showRefusal, inDoubt: showDoubt });
  const isMounted = useIsMounted();

  async function send(...payload: PayloadArguments<F>): Promise<PurchaseOutcome<F>> {
    if (isSending.current) return { kind: 'ignored' };
    isSending.current = true;
    setPending(true);
    const { family } = creator;
    const action = creator(...payload);
    const what = subjectOf?.(action.payload);
    const subject = what && subjectFor(what);
    if (subject) dispatch(purchaseSent(subject));
    const response = await track(family, dispatch<F>(action));
    const outcome = purchaseOutcomeOf(family, response);
    isSending.current = false;
    setPending(false);

    if (outcome.kind === 'ignored') {
      showPurchaseMessage(AlertMessage.PurchaseUnderWay);
      return outcome;
    }
    if (subject) dispatch(purchaseSettled({ subject, outcome: outcome.kind }));
    // A doubt about the last purchase must not stand beside the outcome of this one.
    hidePurchaseMessage();
    if (outcome.kind !== 'placed') {
      const show = isMounted() ? latestShow.current[outcome.kind] : undefined;
      (show ?? showPurchaseMessage)(outcome.message);
    }
    return outcome;
  }

  return {
    send,
    pending,
    /** An earlier purchase of this was never confirmed, so another one must ask first. */
    mayBeBought: (what = '') => inDoubt.includes(subjectFor(what)),
    /** For what is rarely wanted twice, such as a piece from an auction. */
    wasBought: (what: string) => boughtAt?.[subjectFor(what)] !== undefined,
    /** Another purchase of this must ask first, too. Not for rendering: it ends by itself. */
    wasJustBought: (what: string) =>
      currentTime() - (boughtAt?.[subjectFor(what)] ?? -Infinity) < JUST_NOW_MS,
    /** It has turned out that no earlier purchase of this was made. */
    clearDoubt: (what = '') =>
      void dispatch(purchaseSettled({ subject: subjectFor(what), outcome: 'neverPlaced' })),
  };
}

// Outside React, because a purchase outlives its screen.
const inFlight = new Map<Promise<unknown>, PurchaseFamily>();
const listeners = createListeners();

/** Nobody will see the outcome if the app ends or is reloaded before it comes, or before they are back. */
function keepDoubt() {
  const [family] = inFlight.values();
  if (!family && isAway()) return;
  // A guest has no list of orders to look into.
  const doubt = isCustomer() ? unconfirmed : () => AlertMessage.GuestOrderUnconfirmed;
  keepMessage(family && doubt(family));
}
onReturn(keepDoubt);

function noteChange() {
  keepDoubt();
  listeners.notify();
}

async function track<Value>(family: PurchaseFamily, request: Promise<Value>) {
  inFlight.set(request, family);
  noteChange();
  const value = await request;
  inFlight.delete(request);
  noteChange();
  return value;
}

type Creators = { family: PurchaseFamily }[];

/** Whether one of these purchases is in flight, whichever screen sent it. */
export const isPurchasing = (...creators: Creators) =>
  creators.some(({ family }) => [...inFlight.values()].includes(family));

export const useIsPurchasing = (...creators: Creators) =>
  useSyncExternalStore(listeners.subscribe, () => isPurchasing(...creators));
