/*
 * What was entered into a form that was left unsent, for when it is opened again. It outlasts a reload,
 * a restart and the end of a session, but not a logout. A customer finds only what they typed themselves,
 * or as a guest just before they signed in.
 */
import { useEffect, useState } from 'react';
import { forgetEarlierChoices } from '@/platform/keptChoices';
import { tabStore } from '@/platform/tabStore';
import { currentCustomer, useCurrentCustomer } from './customer';
import { createEntry } from './storage/entry';
import { encrypted } from './storage/forms';

interface Draft {
  /** None for a guest. */
  customerNo?: string;
  parts: Record<string, unknown>;
}

const stored = createEntry<[form: string, Draft][]>('draftsByCustomer', {
  form: { ...encrypted, store: tabStore },
});

let drafts = new Map<string, Draft>();

const store = () => void (drafts.size > 0 ? stored.set([...drafts]) : stored.remove());

/** What a guest has typed belongs to whoever signs in next. */
const isOwn = ({ customerNo }: Draft) =>
  customerNo === undefined || customerNo === currentCustomer();

function ownDraft(form: string) {
  const draft = drafts.get(form);
  return draft && isOwn(draft) ? draft.parts : undefined;
}

/** Call it before the first page opens. */
export async function loadDrafts() {
  drafts = new Map([...((await stored.get()) ?? []), ...drafts]);
  claimDrafts();
}

/** For the customer who has just signed in, here or in another tab. */
export function claimDrafts() {
  const customerNo = currentCustomer();
  if (customerNo === undefined) return;
  const own = [...drafts].filter(([, draft]) => isOwn(draft));
  drafts = new Map(own.map(([form, { parts }]) => [form, { customerNo, parts }]));
  store();
}

/**
 * Like `useState`, but the value outlasts its component, and changes with the customer. Without a `form`, it doesn't. Nor is the blank
 * kept, so that a form which is merely opened leaves the draft of an ended session alone.
 */
export function useDraft<Value>(form: string | undefined, part: string, blank: Value) {
  const [initial] = useState(() => blank);
  const [value, setValue] = useState(read);
  const customerNo = useCurrentCustomer();
  const [owner, setOwner] = useState(customerNo);

  function read() {
    const draft = form === undefined ? undefined : ownDraft(form);
    return draft && part in draft ? (draft[part] as Value) : initial;
  }

  if (form !== undefined && owner !== customerNo) {
    setOwner(customerNo);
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
  store();
}

/** For a form that was sent, or closed on purpose. */
export function forgetDraft(form: string) {
  if (ownDraft(form) && drafts.delete(form)) store();
}

/** For a logout, which is meant to leave nothing behind. */
export function clearDrafts() {
  forgetEarlierChoices();
  drafts = new Map();
  store();
}
