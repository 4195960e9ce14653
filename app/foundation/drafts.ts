/*
 * What was entered into a form that was left unsent, for when it is opened again. It outlasts a reload
 * and a restart, but not a sign-out.
 */
import { useEffect, useState } from 'react';
import { forgetEarlierChoices } from '@/platform/keptChoices';
import { tabStore } from '@/platform/tabStore';
import { createEntry } from './storage/entry';
import { encrypted } from './storage/forms';

type Drafts = Map<string, Record<string, unknown>>;

const stored = createEntry<[string, Record<string, unknown>][]>('drafts', {
  form: { ...encrypted, store: tabStore },
});

let drafts: Drafts = new Map();
/** Those of the customer whose session has ended, who may sign in again. */
let former: { customerNo: Promise<string | undefined>; drafts: Drafts } | undefined;

const store = () => void (drafts.size > 0 ? stored.set([...drafts]) : stored.remove());

/** Call it before the first page opens. */
export async function loadDrafts() {
  drafts = new Map([...((await stored.get()) ?? []), ...drafts]);
}

/**
 * Like `useState`, but the value outlasts its component. Without a `form`, it doesn't. Nor is the blank
 * kept, so that a form which is merely opened leaves the draft of an ended session alone.
 */
export function useDraft<Value>(form: string | undefined, part: string, blank: Value) {
  const [initial] = useState(() => blank);
  const [value, setValue] = useState(() => {
    const draft = form === undefined ? undefined : drafts.get(form);
    return draft && part in draft ? (draft[part] as Value) : initial;
  });
  useEffect(() => {
    if (form !== undefined) keepDraft(form, part, value === initial ? undefined : value);
  }, [form, part, value, initial]);
  return [value, setValue] as const;
}

/** For a page that is about to close: `useDraft` keeps only what its page has still shown. */
export function keepDraft(form: string, part: string, value: unknown) {
  const { [part]: before, ...others } = drafts.get(form) ?? {};
  if (value === before) return;
  drafts.set(form, value === undefined ? others : { ...others, [part]: value });
  store();
}

/** For a form that was sent, or closed on purpose. */
export function forgetDraft(form: string) {
  if (drafts.delete(form)) store();
}

/** At a sign-out. Only the customer who is named finds them again. */
export function clearDrafts(keptFor?: Promise<string | undefined>) {
  if (!keptFor) forgetEarlierChoices();
  former = keptFor && { customerNo: keptFor, drafts };
  drafts = new Map();
  store();
}

export async function returnDrafts(customerNo: string) {
  const ended = former;
  former = undefined;
  if ((await ended?.customerNo) !== customerNo) return;
  drafts = new Map([...(ended?.drafts ?? []), ...drafts]);
  store();
}
