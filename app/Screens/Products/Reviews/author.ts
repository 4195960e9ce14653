/* Who writes a review or asks a question. */
import { useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { getEmailId, getFirstName, getIsLogin } from '@/foundation/storage/accessors';
import { useOnSignOut } from '@/state/listening';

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
  const [author, setAuthor] = useState<Author>();
  useOnFocus(() => void readAuthor().then(setAuthor));
  useOnSignOut(() => setAuthor(GUEST));
  return author;
}
