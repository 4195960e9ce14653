import { FIREBASE_PACKAGES, usesFirebase } from './scripts/native/firebase.ts';
import { readDotEnv, readSettings } from './scripts/settings.ts';

const settings = readSettings(process.env, readDotEnv(process.env));

const unlinked = [
  ...(usesFirebase(process.env) ? [] : FIREBASE_PACKAGES),
  ...(settings.MARVIX_UXCAM_MAVEN_URL ? [] : ['react-native-ux-cam']),
];

export default {
  dependencies: Object.fromEntries(
    unlinked.map((name) => [name, { platforms: { android: null, ios: null } }]),
  ),
};
