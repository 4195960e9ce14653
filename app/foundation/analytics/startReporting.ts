import { AppConfiguration } from '@/foundation/configuration';
import { marketingCloud } from '@/platform/marketingCloud';
import { monitoring } from '@/platform/monitoring';
import { sessionRecording } from '@/platform/sessionRecording/sessionRecording';

const MONITORING_UPLOAD_INTERVAL = 20;

function startSessionRecording() {
  if (!AppConfiguration.uxCamKey) return;
  sessionRecording.optIntoSchematicRecordings();
  sessionRecording.startWithConfiguration({
    userAppKey: AppConfiguration.uxCamKey,
    // The navigator tags each screen with its route name.
    enableAutomaticScreenNameTagging: false,
    enableImprovedScreenCapture: true,
    enableAdvancedGestureRecognition: true,
  });
}

function startMonitoring() {
  monitoring?.start(AppConfiguration.site24X7Key, MONITORING_UPLOAD_INTERVAL);
}

/** Starts the services that watch the app. */
export function startReporting() {
  for (const start of [
    startSessionRecording,
    startMonitoring,
    () => marketingCloud?.enableLogging(),
  ]) {
    try {
      start();
    } catch {
      // The shop works without any of them.
    }
  }
}
