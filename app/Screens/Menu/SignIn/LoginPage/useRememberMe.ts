import { useEffect, useState } from 'react';
import { getRememberMe, getUsernameLogin, setRememberMe } from '@/foundation/storage/accessors';
import { removeRememberMeValue } from '@/foundation/storage/removers';

/** The tick box, and the identifier that it brings back from the last sign-in. */
export function useRememberMe() {
  const [remembered, setRemembered] = useState<{ identifier?: string }>();
  const [choice, setChoice] = useState<boolean>();
  const isTicked = choice ?? remembered !== undefined;

  useEffect(() => {
    void Promise.all([getRememberMe(), getUsernameLogin()]).then(([wish, identifier]) => {
      if (wish === 'rememberMe') setRemembered({ identifier });
    });
  }, []);

  /** A tick counts once the sign-in is accepted, or it would bring back somebody else's name. */
  async function keepChoice(isAccepted: Promise<boolean>) {
    if (!isTicked) await removeRememberMeValue();
    else if (await isAccepted) await setRememberMe('rememberMe');
  }

  return {
    identifier: remembered?.identifier,
    isTicked,
    toggle: () => setChoice(!isTicked),
    keepChoice,
  };
}
