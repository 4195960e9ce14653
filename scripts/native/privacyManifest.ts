/* What the app collects, as the App Store wants it declared. Nothing of it is used for tracking. */
import type { ExpoConfig } from 'expo/config';

type PrivacyManifest = NonNullable<NonNullable<ExpoConfig['ios']>['privacyManifests']>;

const SERVICE = ['AppFunctionality'];
const MEASURING = ['Analytics'];
const CONTACT = ['AppFunctionality', 'Analytics', 'DeveloperAdvertising'];
const TASTE = ['AppFunctionality', 'Analytics', 'ProductPersonalization'];

const purposesByData = {
  Name: CONTACT,
  EmailAddress: CONTACT,
  PhoneNumber: CONTACT,
  PhysicalAddress: SERVICE,
  PaymentInfo: SERVICE,
  CustomerSupport: SERVICE,
  OtherUserContent: SERVICE,
  // The date of birth in the profile.
  OtherDataTypes: SERVICE,
  UserID: CONTACT,
  DeviceID: CONTACT,
  PurchaseHistory: TASTE,
  SearchHistory: TASTE,
  ProductInteraction: TASTE,
  CrashData: MEASURING,
  PerformanceData: MEASURING,
};

export const privacyManifest: PrivacyManifest = {
  NSPrivacyTracking: false,
  NSPrivacyCollectedDataTypes: Object.entries(purposesByData).map(([data, purposes]) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${data}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: purposes.map(
      (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
    ),
  })),
};
