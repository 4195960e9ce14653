import type { Clock } from './clock.ts';
import type { Cookies } from './cookies.ts';
import type { Network } from './network.ts';
import type { Shopper } from './shopper.ts';
import type { Recogniser } from './speech.ts';
import type { Player } from './video.ts';

export type System = 'android' | 'ios';

export type Request =
  | 'orientation'
  | 'payment complete'
  | 'link'
  | 'social sign-out'
  | 'announcement'
  | 'screen reader focus';

/** What the stand-ins for the phone's native side share. */
export interface Device {
  system: System;
  clock: Clock;
  network: Network;
  /** The contents of AsyncStorage, and those of the keychain or keystore. */
  stored: Map<string, string>;
  secrets: Map<string, string>;
  /** Then AsyncStorage takes nothing more. */
  isFull?: boolean;
  shopper: Shopper;
  cookies: Cookies;
  /** Every video player that the app has made. */
  players: Player[];
  /** Listens, once the app has asked for it. */
  recogniser?: Recogniser;
  /** Tells the app of something that happens on the phone. */
  emit: (event: string, detail?: unknown) => void;
  /** Calls a function that a package has registered for its native side. */
  callApp: (module: string, name: string, detail: unknown) => void;
  /** For what a phone would refuse or crash on. The journey fails with it. */
  complain: (fault: string) => void;
  /** Notes what the app asks of the phone. Journeys read it with `phone.told`. */
  note: (request: Request, detail: unknown) => void;
}
