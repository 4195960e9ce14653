import type { NotificationPayload } from '@/foundation/payloads/account';
import { readProfile } from '@/foundation/profile';
import type { ApiResponse } from '@/foundation/records/common';
import type { NotificationGroup } from '@/foundation/records/profile';
import { setEmailId, setFirstName } from '@/foundation/storage/accessors';
import {
  GetNotificationListAction,
  GetProfileDataAction,
  OtpVerifyClearAPIAction,
} from '@/state/actions/account';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice, shownBy } from './traits';

const notificationIs =
  (isEnabled: boolean) =>
  (list: ApiResponse<NotificationGroup[]>, { id }: NotificationPayload) =>
    list.data.some(({ notification }) =>
      notification.some((setting) => setting.id === id && setting.isEnabled === isEnabled),
    ) && list;

export const accountWorkers = {
  GET_PROFILE_DATA: {
    ...load,
    request: APIService.getProfileData,
    failsWith: 'bareError',
    // They may have been changed on another device or by the customer service.
    before: [
      ({ result }) => {
        const { firstName, email } = readProfile(result.data) ?? {};
        if (firstName) setFirstName(firstName).catch(() => {});
        if (email) setEmailId(email).catch(() => {});
      },
    ],
  },
  EDIT_PROFILE_DATA: {
    request: APIService.editProfileData,
    recovers: shownBy(GetProfileDataAction, (current, change) => {
      const profile = new Map(Object.entries(readProfile(current.data) ?? {}));
      return (
        Object.entries(change).every(([name, value]) => `${profile.get(name)}` === `${value}`) &&
        current
      );
    }),
    stores: async (_result, { firstName }) => {
      if (firstName) await setFirstName(firstName).catch(() => {});
    },
  },
  API_DELETE_ACCOUNT: {
    request: APIService.deleteAccountAPI,
    ...neverTwice,
    // The deletion ends the session, so another request's 401 may sign out before its response.
    atSignOut: 'continue',
    needsPayload: true,
  },

  GET_NOTIFICATION_LIST: {
    ...load,
    request: APIService.getNotificationList,
    failsWith: 'bareError',
  },
  ENABLE_NOTIFICATION: {
    request: APIService.enableNotification,
    recovers: shownBy(GetNotificationListAction, notificationIs(true)),
    failsWith: 'bareError',
  },
  DISABLE_NOTIFICATION: {
    request: APIService.disableNotification,
    recovers: shownBy(GetNotificationListAction, notificationIs(false)),
    failsWith: 'bareError',
  },

  OTP_REQUEST_METHOD: { request: APIService.otpRequestMFA },
  OTP_REQUEST_METHOD_RESEND: { request: APIService.otpRequestMFA },
  OTP_VERIFY_METHOD: {
    ...neverTwice,
    request: APIService.otpVerifyMFA,
    clearsAfterwards: OtpVerifyClearAPIAction,
  },

  SUBMIT_FEEDBACKS: { request: APIService.submitFeedbackAPI, failsWith: 'bareError' },
} satisfies Partial<Workers>;
