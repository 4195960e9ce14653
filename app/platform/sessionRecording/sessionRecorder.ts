import { noting } from '@/platform/journal';

export interface RecordingOptions {
  userAppKey: string;
  enableAutomaticScreenNameTagging: boolean;
  enableImprovedScreenCapture: boolean;
  enableAdvancedGestureRecognition: boolean;
}

export interface SessionRecorder {
  optIntoSchematicRecordings(): void;
  startWithConfiguration(options: RecordingOptions): void;
  tagScreenName(name: string): void;
  logEvent(name: string, params: object): void;
  setUserIdentity(id: string): void;
  setUserProperty(name: string, value: string): void;
  occludeSensitiveScreen(hideScreen: boolean, hideGestures: boolean): void;
}

export const developmentRecorder: SessionRecorder = noting('sessionRecording', [
  'optIntoSchematicRecordings',
  'startWithConfiguration',
  'tagScreenName',
  'logEvent',
  'setUserIdentity',
  'setUserProperty',
  'occludeSensitiveScreen',
]);
