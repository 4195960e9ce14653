import { useState } from 'react';
import type { Submission } from '@/components/fields/useForm';
import { useIsMounted } from '@/foundation/hooks/useIsMounted';
import { showFailure } from '@/foundation/messages/failures';
import type { SaveResult } from './useSavedEntries';

/** For the `submission` of a form whose sheet stays open until the server has accepted what was typed. */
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
