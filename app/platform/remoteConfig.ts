import { firebase } from './firebase/firebase';

/** A flag of the remote configuration; false when it is not set or cannot be read. */
export const getRemoteFlag = (name: string) => firebase.fetchFlag(name).catch(() => false);
