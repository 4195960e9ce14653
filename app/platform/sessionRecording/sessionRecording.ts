import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { isIOS } from '@/platform/device';
import { developmentRecorder, type SessionRecorder } from './sessionRecorder';

// The native module of react-native-ux-cam. The package's own wrapper throws on import wherever
// that module is not linked, and adds nothing that is needed here.
const uxCam = TurboModuleRegistry.get<SessionRecorder & TurboModule>('RNUxcam');

export const sessionRecording: SessionRecorder = uxCam
  ? {
      optIntoSchematicRecordings: () => isIOS && uxCam.optIntoSchematicRecordings(),
      startWithConfiguration: (options) => uxCam.startWithConfiguration(options),
      tagScreenName: (name) => uxCam.tagScreenName(name),
      logEvent: (name, params) => uxCam.logEvent(name, params),
      setUserIdentity: (id) => uxCam.setUserIdentity(id),
      setUserProperty: (name, value) => uxCam.setUserProperty(name, value),
      occludeSensitiveScreen: (screen, gestures) => uxCam.occludeSensitiveScreen(screen, gestures),
    }
  : developmentRecorder;
