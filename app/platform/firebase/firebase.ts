import { TurboModuleRegistry } from 'react-native';
import { deployedFirebase } from './deployedFirebase';
import { developmentFirebase } from './firebaseServices';

/** Firebase is linked only into builds that were given its service files. */
export const firebase = TurboModuleRegistry.get('NativeRNFBTurboApp')
  ? deployedFirebase
  : developmentFirebase;
