import type { Device } from './device.ts';
import { createXhr } from './http.ts';
import { moduleTable, standIn, withConstants } from './standIn.ts';
import { createKeyValueStore } from './storage.ts';

const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 };
const INSETS = { top: 59, bottom: 34, left: 0, right: 0 };

/** SDKs that a deployment adds, and tools for development. */
const NOT_INSTALLED = /^(Marvix|Expo|EX|RNC_|PlatformLocal|RNUxcam|Native\w+Cxx$|NativeRNFB)/;

interface Exception {
  message: string;
  stack: { methodName: string }[];
}

/** The modules that React Native and its packages look up. */
export function createModules(
  device: Device,
  dom: object,
  others: Record<string, object>,
  launchUrl?: string,
) {
  const { clock, complain, note } = device;
  const links = standIn({
    getInitialURL: async () => launchUrl ?? null,
    openURL: async (url: string) => note('link', url),
    canOpenURL: async () => true,
  });

  const modules = {
    ExceptionsManager: standIn({
      reportException: ({ message, stack }: Exception) =>
        complain([message, ...stack.slice(0, 5).map((frame) => frame.methodName)].join('\n  at ')),
    }),
    Networking: createXhr(device),
    RNCAsyncStorage: createKeyValueStore(device),
    IntentAndroid: links,
    LinkingManager: links,

    // Every feature flag keeps its default.
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: {
      queueMicrotask: (action: () => void) => void Promise.resolve().then(action),
    },
    NativePerformanceCxx: standIn({
      now: clock.sinceStart,
      timeOrigin: () => 0,
      getSupportedPerformanceEntryTypes: () => [],
    }),
    NativeDOMCxx: standIn({
      ...dom,
      linkRootNode: () => ({}),
      getOffset: () => [null, 0, 0],
    }),

    DeviceInfo: withConstants({ Dimensions: { window: WINDOW, screen: WINDOW } }),
    AppState: withConstants({ initialAppState: 'active' }),

    RNCSafeAreaContext: withConstants({
      initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } },
    }),
    RNGestureHandlerModule: standIn({ installUIRuntimeBindings: () => true }),
    ...others,
  };

  return moduleTable(modules, NOT_INSTALLED, () => withConstants({}));
}
