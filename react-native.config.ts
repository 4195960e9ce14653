import { FIREBASE_PACKAGES, usesFirebase } from './scripts/native/firebase.ts';

const unlinked = usesFirebase(process.env) ? [] : FIREBASE_PACKAGES;

export default {
  dependencies: Object.fromEntries(
    unlinked.map((name) => [name, { platforms: { android: null, ios: null } }]),
  ),
};
