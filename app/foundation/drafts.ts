/* What was entered into a form that was left unsent, for when it is opened again. */
import { useEffect, useInsertionEffect, useState } from 'react';
import { forgetEarlierChoices, keepChoice, keptChoice } from '@/platform/keptChoices';

type Drafts = Map<string, Record<string, unknown>>;

let drafts: Drafts = new Map();
/** Those of the customer whose session has ended, who may sign in again. */
let former: { customerNo: Promise<string | undefined>; drafts: Drafts } | undefined;

/**
 * Like `useState`, but the value outlasts its component. Without a `form`, it doesn't. Nor is an
 * `undefined` kept, so that a form which is merely opened leaves the draft of an ended session alone.
 * Only what `outlastsReload` is written down, and only while its page is open.
 */
export function useDraft<Value>(
  form: string | undefined,
  part: string,
  blank: Value,
  outlastsReload = false,
) {
  const page = form !== undefined && outlastsReload ? `${form} ${part}` : undefined;
  const [value, setValue] = useState(() => {
    const draft = form === undefined ? undefined : drafts.get(form);
    if (draft && part in draft) return draft[part] as Value;
    const kept = page && keptChoice(page);
    return kept ? (JSON.parse(kept) as Value) : blank;
  });
  const text = page && JSON.stringify(value);
  // Other effects are undone while the page is covered.
  useInsertionEffect(() => (page ? keepChoice(page, text) : undefined), [page, text]);
  useEffect(() => {
    if (form === undefined) return;
    if (value !== undefined) keepDraft(form, part, value);
    else delete drafts.get(form)?.[part];
  }, [form, part, value]);
  return [value, setValue] as const;
}

/** For a page that is about to close: `useDraft` keeps only what its page has still shown. */
export const keepDraft = (form: string, part: string, value: unknown) =>
  void drafts.set(form, { ...drafts.get(form), [part]: value });

/** For a form that was sent, or closed on purpose. */
export const forgetDraft = (form: string) => void drafts.delete(form);

/** At a sign-out. Only the customer who is named finds them again. */
export function clearDrafts(keptFor?: Promise<string | undefined>) {
  if (!keptFor) forgetEarlierChoices();
  former = keptFor && { customerNo: keptFor, drafts };
  drafts = new Map();
}

/** Resolves with whether another customer's session had ended before this one's. */
export async function returnDrafts(customerNo: string) {
  const ended = former;
  former = undefined;
  if (!ended) return false;
  if ((await ended.customerNo) !== customerNo) return true;
  drafts = new Map([...ended.drafts, ...drafts]);
  return false;
}
