import { note, noting } from './journal';
import { vendorSdk } from './vendorSdk';

interface MarketingCloud {
  setContactKey(key: string): void;
  setAttribute(name: string, value: string): void;
  enableLogging(): void;
  enablePush(): void;
  isPushEnabled(): Promise<boolean>;
  getSystemToken(): Promise<string | null>;
}

const developmentCloud: MarketingCloud = {
  ...noting('marketingCloud', ['setContactKey', 'setAttribute', 'enableLogging', 'enablePush']),
  async isPushEnabled() {
    note('marketingCloud', 'isPushEnabled');
    return false;
  },
  async getSystemToken() {
    note('marketingCloud', 'getSystemToken');
    return null;
  },
};

/** Contacts and push campaigns. */
export const marketingCloud = vendorSdk('MarvixMarketingCloud', developmentCloud);
