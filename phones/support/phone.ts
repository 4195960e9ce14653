import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import type { JournalEntry } from '@/platform/journal';
import { phoneBundle } from '../../scripts/phoneBundles.ts';
import type { Shop } from '../../shop/createShop.ts';
import { createClock } from '../native/clock.ts';
import { createCookies } from '../native/cookies.ts';
import type { Device, Request, System } from '../native/device.ts';
import { createEngine } from '../native/engine.ts';
import { createExpo } from '../native/expo.ts';
import { countModules } from '../native/modules.ts';
import { createNetInfo } from '../native/netInfo.ts';
import { createNetwork } from '../native/network.ts';
import { createPayments } from '../native/payments.ts';
import { createModules } from '../native/reactNative.ts';
import { createScheduler } from '../native/scheduler.ts';
import { createScreenReader } from '../native/screenReader.ts';
import { createShopper } from '../native/shopper.ts';
import { createSocialSignIn } from '../native/social.ts';
import { APP_ROOT, createViews, viewManagers } from '../native/views.ts';
import { createWorklets } from '../native/worklets.ts';

/** What packages register for their native side, each made when it is first called. */
type Callable = () => Record<string, (...details: unknown[]) => void>;

/** The log level. Errors also arrive as exceptions. */
const WARNING = 2;

/** In lines. React names every component around the fault. */
const LONGEST_FAULT = 16;

const bundles = new Map<System, vm.Script>();

/** Compiled once for all journeys of a worker. */
function bundleFor(system: System) {
  const filename = phoneBundle(system);
  const bundle = bundles.get(system) ?? new vm.Script(readFileSync(filename, 'utf8'), { filename });
  bundles.set(system, bundle);
  return bundle;
}

export type Phone = Awaited<ReturnType<typeof createPhone>>;

/** A phone with the app installed, whose requests reach this shop. */
export async function createPhone(system: System, shop: Shop) {
  const network = createNetwork(shop);
  await network.ready();
  const clock = createClock(shop.state.clock, network.settle);

  const faults = new Set<string>();
  const requests: [Request, detail: unknown][] = [];
  const callables = new Map<string, Callable>();
  let modulesSoFar = () => 0;
  let modulesAtFirstRender = 0;
  const device: Device = {
    system,
    clock,
    network,
    stored: new Map(),
    secrets: new Map(),
    shopper: createShopper(),
    cookies: createCookies(system),
    players: [],
    emit: (event, detail) => callables.get('RCTDeviceEventEmitter')?.().emit?.(event, detail),
    callApp: (module, name, detail) => callables.get(module)?.()[name]?.(detail),
    complain: (fault) => void faults.add(fault.split('\n').slice(0, LONGEST_FAULT).join('\n')),
    note: (...request) => void requests.push(request),
  };
  const social = createSocialSignIn(device);
  const netInfo = createNetInfo(device);
  const screenReader = createScreenReader(device);
  const sdks: Record<string, object> = {};
  const views = createViews(device);

  const modules = {
    Payments: createPayments(device),
    RNCNetInfo: netInfo.module,
    RNCWebViewModule: views.webViews.module,
    ...social.modules,
    ...screenReader.modules,
  };

  let engine: ReturnType<typeof createEngine> | undefined;

  /** Restarts the app, from a link if one is given. */
  async function open(launchUrl?: string) {
    clock.cancelAll();
    network.dropConnections();
    device.shopper.leave();
    views.clear();
    callables.clear();
    Object.assign(device, { players: [], recogniser: undefined });
    engine = Object.assign(createEngine(device), {
      ...createWorklets(),
      ...viewManagers(system),
      expo: createExpo(device, { ExpoAppleAuthentication: social.apple(), ...sdks }),
      nativeModuleProxy: createModules(device, views.dom, modules, launchUrl),
      nativeFabricUIManager: views.manager,
      nativeRuntimeScheduler: createScheduler(clock),
      nativeLoggingHook: (message: string, level: number) =>
        level === WARNING && device.complain(message),
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, module: Callable) => callables.set(name, module),
    });
    modulesSoFar = countModules(engine);
    bundleFor(system).runInContext(engine);
    modulesAtFirstRender = modulesSoFar();
    const registry = Reflect.get(engine, 'RN$AppRegistry');
    registry.runApplication('main', { rootTag: APP_ROOT, initialProps: {}, fabric: true });
  }

  async function setAppState(state: 'active' | 'inactive' | 'background') {
    device.emit('appStateDidChange', { app_state: state });
    await clock.advance(1000);
  }

  return {
    system,
    open,
    views,

    /** Time passes, on the phone and in the shop. */
    wait: clock.advance,
    now: clock.now,
    setAppState,
    /** The app's timers stand still for this long, and its connections die. */
    async sleep(milliseconds: number) {
      await setAppState('background');
      network.dropConnections();
      clock.sleep(milliseconds);
      await setAppState('active');
    },
    /** Android's own. */
    async pressBackKey() {
      device.emit('hardwareBackPress');
      await clock.advance(1000);
    },
    /** Breaks all open connections unnoticed, as when a phone sleeps or changes networks. */
    dropConnections: network.dropConnections,
    breakConnections: network.breakConnections,
    async setOnline(isOnline: boolean) {
      netInfo.setOnline(isOnline);
      await clock.advance(500);
    },
    /** Adds a vendor's SDK to the next start, as a deployment does. */
    install: (name: string, sdk: object) => void (sdks[name] = sdk),
    turnScreenReader: screenReader.turn,
    /** For the payment sheet, the sign-in with another account, and permissions. */
    answer: device.shopper.answer,
    /** Listens, once the app has asked for it. */
    recogniser: () => device.recogniser,
    cookies: device.cookies.kept,
    webPage: views.webViews.page,
    /** A link from outside, while the app runs. */
    async followLink(url: string) {
      device.emit('url', { url });
      await clock.advance(500);
    },

    /** The video players in use. */
    players: () => device.players.filter(({ released }) => !released),
    stored: device.stored,
    setFull: (isFull: boolean) => void (device.isFull = isFull),
    secrets: device.secrets,
    /** What the app has asked of the phone. */
    told: (request: Request) =>
      requests.filter(([name]) => name === request).map(([, detail]) => detail),
    /** What the app has told the SDKs that are not installed. */
    journal: () => engine?.marvixJournal as JournalEntry[] | undefined,
    /** How many of the app's modules have run since it was opened. */
    modulesSoFar: () => modulesSoFar(),
    modulesAtFirstRender: () => modulesAtFirstRender,
    faults,
    close: network.close,
  };
}
