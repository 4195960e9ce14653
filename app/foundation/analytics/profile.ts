import {
  APPISKeys,
  APPSFMCKeys,
  APPSFMCValues,
  APPUXCAMKeys,
  APPUXCAMValues,
} from '@/foundation/constants/analyticsNames';
import {
  getCustomerNumber,
  getEmailId,
  getFirstName,
  getLastName,
  getUserId,
} from '@/foundation/storage/accessors';
import { getDeviceId, isAndroid } from '@/platform/device';
import { marketingCloud } from '@/platform/marketingCloud';
import { sessionRecording } from '@/platform/sessionRecording/sessionRecording';
import { setISUserAttribute, setISUserID } from './insiderEvents';

type Attribute = keyof typeof APPUXCAMKeys | 'device' | 'channel';

/** A service that keeps a profile of the shopper. */
interface ProfileKeeper {
  values: typeof APPSFMCValues;
  identify(id: string): void;
  set(attribute: Attribute, value: string): void;
}

const marketingProfile: ProfileKeeper = {
  values: APPSFMCValues,
  identify: (id) => marketingCloud?.setContactKey(id),
  set: (attribute, value) => marketingCloud?.setAttribute(APPSFMCKeys[attribute], value),
};

const recordingProperties = { ...APPUXCAMKeys, device: 'Device', channel: 'Channel' };

const recordingProfile: ProfileKeeper = {
  values: APPUXCAMValues,
  identify: (id) => sessionRecording.setUserIdentity(id),
  set: (attribute, value) =>
    sessionRecording.setUserProperty(recordingProperties[attribute], value),
};

async function readShopper() {
  const [deviceId, customerNumber, userID, firstName, lastName, emailAddress] = await Promise.all([
    getDeviceId(),
    getCustomerNumber(),
    getUserId(),
    getFirstName(),
    getLastName(),
    getEmailId(),
  ]);
  return { deviceId, customerNumber, userID, firstName, lastName, emailAddress };
}

type Shopper = Awaited<ReturnType<typeof readShopper>>;

const CUSTOMER_ATTRIBUTES = [
  'customerNumber',
  'userID',
  'firstName',
  'lastName',
  'emailAddress',
] as const;

const WIPED_FOR_GUESTS = [
  'customerNumber',
  'emailAddress',
  'mobileNumber',
  'firstName',
  'lastName',
] as const;

function describeGuest(keeper: ProfileKeeper, { deviceId, userID }: Shopper) {
  if (userID) {
    keeper.identify(deviceId);
    keeper.set('userID', userID);
  }
  keeper.set('mobileUserType', keeper.values.mobileUserTypeGuest);
  WIPED_FOR_GUESTS.forEach((attribute) => keeper.set(attribute, ''));
}

function describeCustomer(keeper: ProfileKeeper, customerNumber: string, shopper: Shopper) {
  keeper.identify(customerNumber);
  for (const attribute of CUSTOMER_ATTRIBUTES) {
    const value = shopper[attribute];
    if (value) keeper.set(attribute, value);
  }
  keeper.set('mobileUserType', keeper.values.mobileUserTypeRegistered);
}

function describeShopper(keeper: ProfileKeeper, shopper: Shopper) {
  if (shopper.customerNumber) describeCustomer(keeper, shopper.customerNumber, shopper);
  else describeGuest(keeper, shopper);
  keeper.set('appEnviroment', keeper.values.appEnviromentProd);
  keeper.set('device', keeper.values.device);
  keeper.set('channel', isAndroid ? 'Android' : keeper.values.channel);
}

function introduceToInsider({ customerNumber, emailAddress }: Shopper) {
  if (!customerNumber) return;
  setISUserID(customerNumber);
  setISUserAttribute(customerNumber, APPISKeys.customerNumber);
  if (emailAddress) setISUserAttribute(emailAddress, APPISKeys.emailAddress2);
}

/** Copies the stored profile to the marketing cloud and to Insider. Never fails. */
export function SFMCSetAttributesEvent() {
  return readShopper()
    .then((shopper) => {
      introduceToInsider(shopper);
      describeShopper(marketingProfile, shopper);
      setISUserAttribute(shopper.deviceId, APPISKeys.deviceID);
    })
    .catch(() => {});
}

/** Copies the stored profile to session recording. Never fails. */
export function UXCamSetAttributesEvent() {
  return readShopper()
    .then((shopper) => describeShopper(recordingProfile, shopper))
    .catch(() => {});
}
