import { useState } from 'react';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { showFailure } from '@/foundation/messages/failures';
import type { SaveResult } from './useSavedEntries';

/** The state of a form that was submitted from a sheet. */
export interface Submission {
  busy?: boolean;
  /** Why it was not saved. */
  problem?: string;
}

/** For the form of a sheet that stays open until the server has accepted what was typed. */
export function useSubmission<Entry>(
  save: (entry: Entry) => Promise<SaveResult>,
  onSaved: () => void,
) {
  const [submission, setSubmission] = useState<Submission>({});
  const isOpen = useIsMounted();

  async function submit(entry: Entry) {
    setSubmission({ busy: true });
    const { isSaved, problem } = await save(entry);
    if (!isOpen()) return problem && showFailure(problem);
    setSubmission({ problem });
    if (isSaved) onSaved();
  }

  return { submission, submit: (entry: Entry) => void submit(entry) };
}
