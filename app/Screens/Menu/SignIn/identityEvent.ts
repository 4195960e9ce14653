import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { DYCollectEventAction } from '@/state/actions/personalisation';

const DY_TYPES = { Login: 'login-v1', Signup: 'signup-v1' };

/** Tells the personalisation service who has come in, without giving it the address. */
export function identityEvent(name: keyof typeof DY_TYPES, email: string) {
  const hashedEmail = bytesToHex(sha256(utf8ToBytes(email)));
  const properties = { dyType: DY_TYPES[name], hashedEmail, cuidType: 'he' };
  return DYCollectEventAction({ events: [{ name, properties }] });
}
