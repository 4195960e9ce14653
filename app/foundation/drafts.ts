/*
 * What was entered into a form that was left unsent, for when it is opened again. It lives in memory only,
 * outlasts the end of a session, but not a logout. A customer finds only what they typed themselves, or as
 * a guest just before they signed in.
 */
import { useEffect, useState } from 'react';
import { forgetEarlierChoices } from '@/platform/keptChoices';
import { currentCustomer, useCurrentCustomer } from './customer';

interface Draft {
  /** None for a guest. */
  customerNo?: string;
  parts: Record<string, unknown>;
}

const drafts = new Map<string, Draft>();

/** What a guest has typed belongs to whoever signs in next. */
const isOwn = ({ customerNo }: Draft) =>
  customerNo === undefined || customerNo === currentCustomer();

function ownDraft(form: string) {
  const draft = drafts.get(form);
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
 * Like `useState`, but the value outlasts its component, and changes with the customer and the form. Without a
 * `form`, it doesn't. Nor is the blank kept, so that a form which is merely opened leaves the draft of an ended
 * session alone.
 */
export function useDraft<Value>(form: string | undefined, part: string, blank: Value) {
  const [initial] = useState(() => blank);
  const [value, setValue] = useState(read);
  const key = `${useCurrentCustomer()} ${form}`;
  const [shownKey, setShownKey] = useState(key);

  function read() {
    const draft = form === undefined ? undefined : ownDraft(form);
    return draft && part in draft ? (draft[part] as Value) : initial;
  }

  if (form !== undefined && shownKey !== key) {
    setShownKey(key);
    setValue(read);
  }

  useEffect(() => {
    if (form !== undefined) keepDraft(form, part, value === initial ? undefined : value);
  }, [form, part, value, initial]);
  return [value, setValue] as const;
}

/** For a page that is about to close: `useDraft` keeps only what its page has still shown. */
export function keepDraft(form: string, part: string, value: unknown) {
  const { [part]: before, ...others } = ownDraft(form) ?? {};
  if (value === before) return;
  const parts = value === undefined ? others : { ...others, [part]: value };
  drafts.set(form, { customerNo: currentCustomer(), parts });
}

/** For a form that was sent, or closed on purpose. */
export function forgetDraft(form: string) {
  if (ownDraft(form)) drafts.delete(form);
}

/** For a logout, which is meant to leave nothing behind. */
export function clearDrafts() {
  forgetEarlierChoices();
  drafts.clear();
}
