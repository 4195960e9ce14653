import { requireOptionalNativeModule } from 'expo';
import { note, noting } from './journal';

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

/** Contacts and push campaigns, through the native module that a deployment adds. */
export const marketingCloud =
  requireOptionalNativeModule<MarketingCloud>('MarvixMarketingCloud') ?? developmentCloud;
