import { noting } from './journal';
import { vendorSdk } from './vendorSdk';

interface Monitoring {
  start(apiKey: string, uploadInterval: number): void;
  addScreen(name: string, milliseconds: number): void;
}

/** Real-user monitoring (Site24x7). */
export const monitoring = vendorSdk<Monitoring>(
  'MarvixMonitoring',
  noting('monitoring', ['start', 'addScreen']),
);
