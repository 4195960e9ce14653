/* Who writes a review or asks a question. */
import { useState } from 'react';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { TransportFailure } from '@/foundation/resultEnvelope';
import { getEmailId, getFirstName, getIsLogin } from '@/foundation/storage/accessors';
import type { Rejection } from '@/state/actionRecords';
import { useOnSignOut } from '@/state/listening';

/** What a form need not ask a customer for. Of a guest, nothing is known. */
export interface Author {
  email?: string;
  name?: string;
}

const GUEST: Author = {};

const REFUSALS = [400, 422];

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

/** The service objects to what was sent, which may be the stored name or address. */
export function isRefusal({ error }: Rejection) {
  const { response }: Partial<TransportFailure> = Object(error);
  return response !== undefined && REFUSALS.includes(response.status);
}
