import { setFirstName } from '@/foundation/storage/accessors';
import { OtpVerifyClearAPIAction } from '@/state/actions/account';
import { APIService } from '../api/APIService';
import type { Workers } from '../runner/worker';
import { load, neverTwice } from './traits';

export const accountWorkers = {
  GET_PROFILE_DATA: { ...load, request: APIService.getProfileData, failsWith: 'bareError' },
  EDIT_PROFILE_DATA: {
    request: APIService.editProfileData,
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
  ENABLE_NOTIFICATION: { request: APIService.enableNotification, failsWith: 'bareError' },
  DISABLE_NOTIFICATION: { request: APIService.disableNotification, failsWith: 'bareError' },

  OTP_REQUEST_METHOD: { request: APIService.otpRequestMFA },
  OTP_REQUEST_METHOD_RESEND: { request: APIService.otpRequestMFA },
  OTP_VERIFY_METHOD: {
    ...neverTwice,
    request: APIService.otpVerifyMFA,
    clearsAfterwards: OtpVerifyClearAPIAction,
  },

  SUBMIT_FEEDBACKS: { request: APIService.submitFeedbackAPI, failsWith: 'bareError' },
} satisfies Partial<Workers>;
