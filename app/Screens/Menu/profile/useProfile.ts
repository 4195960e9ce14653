import { useState } from 'react';
import { saveResultOf } from '@/features/savedEntries/useSavedEntries';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { EditProfilePayload } from '@/foundation/payloads/account';
import { type Profile, readProfile } from '@/foundation/profile';
import { EditProfileDataAction, GetProfileDataAction } from '@/state/actions/account';
import { useOnSignOut } from '@/state/listening';
import { useRequest } from '@/state/useRequest';

/** Loads wait for updates too, so a loaded profile includes every change saved before it. */
const queue = 'profile';

interface Change {
  fields: EditProfilePayload;
  isSaved: boolean;
}

/**
 * The customer's profile, loaded whenever the screen gains focus. A change shows at once and is
 * taken back if its update fails.
 */
export function useProfile() {
  const [loaded, setLoaded] = useState<Profile>();
  const [changes, setChanges] = useState<Change[]>([]);

  const load = useRequest(GetProfileDataAction, {
    queue,
    onSuccess: ({ result }) => {
      const profile = readProfile(result.data);
      if (!profile) return;
      setLoaded(profile);
      setChanges((all) => all.filter(({ isSaved }) => !isSaved));
    },
  });
  const edit = useRequest(EditProfileDataAction, { queue });
  // The name's sheet shows the reason itself.
  const naming = useRequest(EditProfileDataAction, { queue, showsFailure: true });
  const reload = () => void load.send();

  async function change(fields: EditProfilePayload, { send }: typeof edit) {
    const made = { fields, isSaved: false };
    setChanges((all) => [...all, made]);

    const outcome = await send(fields);
    if (outcome.kind === 'success') {
      setChanges((all) => all.map((each) => (each === made ? { fields, isSaved: true } : each)));
    } else setChanges((all) => all.filter((each) => each !== made));
    if (outcome.kind !== 'dropped') reload();
    return outcome;
  }

  useOnFocus(reload);
  useOnWake(reload);
  useOnSignOut(() => {
    setLoaded(undefined);
    setChanges([]);
  });

  const hasResponded = load.result !== undefined || load.failure !== undefined;
  return {
    profile:
      loaded && changes.reduce<Profile>((all, { fields }) => ({ ...all, ...fields }), loaded),
    /** There is no profile to show, and none on its way. */
    hasFailed: !loaded && hasResponded && !load.pending,
    isSaving: edit.pending || naming.pending,
    wasRefused: Boolean(edit.failure ?? naming.failure),
    reload,
    update: async (fields: EditProfilePayload) => saveResultOf(await change(fields, edit)),
    rename: async (name: EditProfilePayload) => saveResultOf(await change(name, naming)),
  };
}
