import { requireOptionalNativeModule } from 'expo';
import { Platform } from 'react-native';

/**
 * A vendor's SDK, through the native module that a deployment adds. Development builds and the
 * browser get the stand-in. Any other build without the module has nothing, so that nobody is
 * offered what isn't there and no invented value reaches the back end.
 */
export function vendorSdk<Sdk>(moduleName: string, standIn: Sdk): Sdk | undefined {
  const sdk = requireOptionalNativeModule<Sdk>(moduleName);
  return sdk ?? (__DEV__ || Platform.OS === 'web' ? standIn : undefined);
}
