/*
 * What was entered into a form that was left unsent, for when it is opened again. It lives in memory only,
 * outlasts the end of a session, but not a logout. A customer finds only what they typed themselves, or as
 * a guest just before they signed in.
 */
import { useState, useSyncExternalStore, type SetStateAction } from 'react';
import { forgetEarlierChoices } from '@/platform/keptChoices';
import { currentCustomer, useCurrentCustomer } from './customer';
import { createListeners } from './listeners';

interface Draft {
  /** None for a guest. */
  customerNo?: string;
  parts: Record<string, unknown>;
}

const drafts = new Map<string, Draft>();
const listeners = createListeners();

/** What a guest has typed belongs to whoever signs in next. */
const isOwn = ({ customerNo }: Draft) =>
  customerNo === undefined || customerNo === currentCustomer();

function ownParts(form: string | undefined) {
  const draft = form === undefined ? undefined : drafts.get(form);
  return draft && isOwn(draft) ? draft.parts : undefined;
}

/** For the customer who has just signed in. */
export function claimDrafts() {
  for (const [form, draft] of drafts) {
    if (isOwn(draft)) draft.customerNo = currentCustomer();
    else drafts.delete(form);
  }
}

/**
 * Like `useState`, but the value outlasts its component, changes with the customer and the form, and is the
 * `blank` again once the draft is forgotten. Without a `form`, it ends with the component.
 */
export function useDraft<Value>(form: string | undefined, part: string, blank: Value) {
  const [initial] = useState(() => blank);
  const [unkept, setUnkept] = useState(initial);
  useCurrentCustomer();
  const parts = useSyncExternalStore(listeners.subscribe, () => ownParts(form));
  const valueIn = (kept: typeof parts) => (kept && part in kept ? (kept[part] as Value) : initial);

  function setValue(next: SetStateAction<Value>) {
    if (form === undefined) return setUnkept(next);
    const kept = ownParts(form);
    const value = next instanceof Function ? next(valueIn(kept)) : next;
    drafts.set(form, { customerNo: currentCustomer(), parts: { ...kept, [part]: value } });
    listeners.notify();
  }

  return [form === undefined ? unkept : valueIn(parts), setValue] as const;
}

/** For a form that was sent, or closed on purpose. */
export function forgetDraft(form: string) {
  if (!ownParts(form)) return;
  drafts.delete(form);
  listeners.notify();
}

/** For a logout, which is meant to leave nothing behind. */
export function clearDrafts() {
  forgetEarlierChoices();
  drafts.clear();
  listeners.notify();
}
