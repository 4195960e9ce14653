import {
  setCustomerNumber,
  setEmailId,
  setFirstName,
  setLastName,
  setUserId,
} from '@/foundation/storage/accessors';
import { marketingCloud } from '@/platform/marketingCloud';
import { DEVICE_ID } from '@/testing/facilities/device';
import { told, toldInOrder } from '@/testing/journal';
import { wipeStorage } from '@/testing/storage';
import { SFMCSetAttributesEvent, UXCamSetAttributesEvent } from './profile';

const sendProfiles = () => Promise.all([SFMCSetAttributesEvent(), UXCamSetAttributesEvent()]);

beforeEach(wipeStorage);
afterEach(() => jest.restoreAllMocks());

test('a customer is known by the customer number', async () => {
  await Promise.all([
    setCustomerNumber('C-7'),
    setUserId('user-1'),
    setFirstName('Ada'),
    setLastName('Byron'),
    setEmailId('ada@example.com'),
  ]);
  await sendProfiles();

  expect(toldInOrder('marketingCloud')).toEqual([
    ['setContactKey', 'C-7'],
    ['setAttribute', 'CO_ID', 'C-7'],
    ['setAttribute', 'Mobile_UserId', 'user-1'],
    ['setAttribute', 'First_Name', 'Ada'],
    ['setAttribute', 'Last_Name', 'Byron'],
    ['setAttribute', 'Email_Address', 'ada@example.com'],
    ['setAttribute', 'Mobile_User_Type', 'Registered'],
    ['setAttribute', 'App_Enviroment', 'Prod'],
    ['setAttribute', 'MobileDevice', 'Mobile'],
    ['setAttribute', 'MobileChannel', 'Android'],
  ]);
  expect(toldInOrder('engagement')).toEqual([
    ['setUserID', 'C-7'],
    ['setUserAttribute', 'C-7', 'customerId'],
    ['setUserAttribute', 'ada@example.com', 'emailAddress'],
    ['setUserAttribute', DEVICE_ID, 'deviceID'],
  ]);
  expect(told('sessionRecording', 'setUserIdentity')).toEqual([['C-7']]);
  expect(told('sessionRecording', 'setUserProperty')).toContainEqual(['Profile', 'Registered']);
});

test('what is not stored of a customer is not sent', async () => {
  await setCustomerNumber('C-7');
  await sendProfiles();

  const sent = (['marketingCloud', 'engagement', 'sessionRecording'] as const).map(toldInOrder);
  expect(JSON.stringify(sent)).not.toMatch(/mail|name/i);
});

test("a guest is known by the device, and wipes a former customer's details", async () => {
  await Promise.all([setUserId('guest-1'), setEmailId('former@example.com')]);
  await sendProfiles();

  expect(toldInOrder('sessionRecording')).toEqual([
    ['setUserIdentity', DEVICE_ID],
    ['setUserProperty', 'User Id', 'guest-1'],
    ['setUserProperty', 'Profile', 'Guest'],
    ['setUserProperty', 'Customer Number', ''],
    ['setUserProperty', 'Email Address', ''],
    ['setUserProperty', 'Mobile Number', ''],
    ['setUserProperty', 'First Name', ''],
    ['setUserProperty', 'Last Name', ''],
    ['setUserProperty', 'Enviroment', 'Prod'],
    ['setUserProperty', 'Device', 'Mobile'],
    ['setUserProperty', 'Channel', 'Android'],
  ]);
  expect(told('marketingCloud', 'setContactKey')).toEqual([[DEVICE_ID]]);
  expect(toldInOrder('engagement')).toEqual([['setUserAttribute', DEVICE_ID, 'deviceID']]);
});

test('a guest without a user id gets no identity', async () => {
  await sendProfiles();

  expect(told('marketingCloud', 'setContactKey')).toEqual([]);
  expect(told('sessionRecording', 'setUserIdentity')).toEqual([]);
  expect(told('marketingCloud', 'setAttribute')).toContainEqual(['Mobile_User_Type', 'Guest']);
});

test('a failing service ends the run silently', async () => {
  jest.spyOn(marketingCloud!, 'setAttribute').mockImplementation(() => {
    throw new Error('not started');
  });
  await expect(SFMCSetAttributesEvent()).resolves.toBeUndefined();
});
