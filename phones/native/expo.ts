import { randomFillSync } from 'node:crypto';
import { localSettings } from '../../scripts/settings.ts';
import type { Device } from './device.ts';
import { EventEmitter, expoModule, NativeModule, SharedObject, SharedRef } from './expoObjects.ts';
import { createFetch } from './http.ts';
import { createSpeech } from './speech.ts';
import { moduleTable } from './standIn.ts';
import { createSecureStore } from './storage.ts';
import { createVideo } from './video.ts';

/** SDKs that a deployment adds, and tools for development. */
const NOT_INSTALLED =
  /^(Marvix|EX|ExpoGo|ExpoUpdates|ExpoObserve|ExpoAppMetrics|ExpoDev|NativeModulesProxy)/;

/** A lock of the screen orientation package. */
const LANDSCAPE = 5;

/** The global `expo`, with the modules that its packages look up. */
export function createExpo(device: Device, others: Record<string, object>) {
  const { note, shopper } = device;
  const config = { name: 'Marvix', slug: 'marvix', extra: { settings: localSettings() } };

  const modules = {
    ExponentConstants: { manifest: JSON.stringify(config), executionEnvironment: 'bare' },
    ExpoApplication: {
      nativeApplicationVersion: '1.0.0',
      nativeBuildVersion: '1',
      androidId: 'phone',
      getIosIdForVendorAsync: async () => 'phone',
    },
    ExpoCrypto: expoModule({ getRandomValues: (bytes: Uint8Array) => void randomFillSync(bytes) }),
    ExpoCryptoAES: expoModule({ EncryptionKey: SharedObject, SealedData: SharedRef }),
    ExpoFetchModule: createFetch(device),
    ExpoNotificationPermissionsModule: expoModule({
      requestPermissionsAsync: async () => ({
        granted: (await shopper.ask('notifications')) === 'allow',
      }),
    }),
    ExpoScreenOrientation: expoModule({
      lockAsync: async (lock: number) =>
        note('orientation', lock === LANDSCAPE ? 'landscape' : 'portrait'),
    }),
    ExpoSecureStore: createSecureStore(device),
    ExpoSpeechRecognition: createSpeech(device),
    ExpoVideo: createVideo(device),
    ...others,
  };

  return {
    EventEmitter,
    SharedObject,
    SharedRef,
    NativeModule,
    uuidv4: () => 'uuid',
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: moduleTable(modules, NOT_INSTALLED, expoModule),
  };
}
