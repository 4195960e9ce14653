import { requireOptionalNativeModule } from 'expo';
import { noting } from './journal';

interface Monitoring {
  start(apiKey: string, uploadInterval: number): void;
  addScreen(name: string, milliseconds: number): void;
}

/** Real-user monitoring (Site24x7), through the native module that a deployment adds. */
export const monitoring: Monitoring =
  requireOptionalNativeModule<Monitoring>('MarvixMonitoring') ??
  noting('monitoring', ['start', 'addScreen']);
