/* Who writes a review or asks a question. */
import { useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { getEmailId, getFirstName, getIsLogin } from '@/foundation/storage/accessors';
import { GetProfileDataAction } from '@/state/actions/account';
import { useAppDispatch } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';
import { isCustomer } from '@/state/signInFlag';

/** What a form need not ask a customer for. Of a guest, nothing is known. */
export interface Author {
  email?: string;
  name?: string;
}

const GUEST: Author = {};

async function readAuthor(): Promise<Author> {
  if ((await getIsLogin()) !== true) return GUEST;
  const [email, name] = await Promise.all([getEmailId(), getFirstName()]);
  return { email, name };
}

/** Read each time the page comes to the front; undefined until the first reading. */
export function useAuthor() {
  const dispatch = useAppDispatch();
  const [author, setAuthor] = useState<Author>();

  async function read() {
    setAuthor(await readAuthor());
    if (!isCustomer()) return;
    // Answers go to the account's address, which may have changed since the sign-in.
    await dispatch(GetProfileDataAction());
    setAuthor(await readAuthor());
  }
  useOnFocus(() => void read());
  useOnSignOut(() => setAuthor(GUEST));
  return author;
}
